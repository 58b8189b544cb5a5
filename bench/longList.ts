import type { Backend } from '../backend/server.ts';
import { ask } from '../backend/testing.ts';

const CREATE =
  'mutation ($input: CreateListInput!) { createList(input: $input) { list { ... on CheckList { id } } } }';

export async function addList(
  backend: Backend,
  token: string,
  discussionId: string,
  name: string,
): Promise<string> {
  const input = { discussionId, input: { type: 'CheckList', name } };
  const created = await ask<{ createList: { list: { id: string } } }>(backend, token, CREATE, { input });
  return created.data.createList.list.id;
}

/** Adds a checklist with 1,000 items to a folder and gives its id. */
export async function addLongList(backend: Backend, token: string, discussionId: string): Promise<string> {
  const listId = await addList(backend, token, discussionId, 'Long');
  const itemsInput = Array.from({ length: 1000 }, (_, index) => ({ name: `Item ${index}` }));
  await ask(
    backend,
    token,
    'mutation ($input: CreateBulkTasksInput!) { createBulkTasks(input: $input) { items { id } } }',
    { input: { listId, itemsInput } },
  );
  return listId;
}
