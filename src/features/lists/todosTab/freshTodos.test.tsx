import { ApolloClient, ApolloLink, Observable } from '@apollo/client';
import { InMemoryCache } from '@apollo/client/cache';
import { afterEach, expect, it } from 'vitest';
import { reactiveApolloClient } from '@/core/state/reactiveVariables';
import { AllTodosDocument } from '@/graphql/operations.generated';
import { changeTodos, refreshTodos } from './freshTodos';
import { buildQueryVariablesFromSettings } from './todosQuery';

afterEach(() => void reactiveApolloClient(undefined));

it('lets no answer from before a change undo it', async () => {
  const asked: ((name: string) => void)[] = [];
  const link = new ApolloLink(
    ({ operationName }) =>
      new Observable((observer) => {
        if (operationName !== 'AllTodos') observer.error(new Error('Counts are of no interest here'));
        asked.push((endCursor) => {
          const pageInfo = { __typename: 'PageInfo', hasNextPage: false, endCursor };
          observer.next({ data: { todos: { __typename: 'ListItemConnection', nodes: [], pageInfo } } });
          observer.complete();
        });
      }),
  );
  const client = new ApolloClient({ cache: new InMemoryCache(), link });
  reactiveApolloClient(client);
  const list = { query: AllTodosDocument, variables: buildQueryVariablesFromSettings() };
  const shown = () => client.readQuery(list)?.todos?.pageInfo.endCursor;
  const nextRequests = async () => {
    await expect.poll(() => asked.length).toBe(3);
    return asked.splice(0);
  };

  const refresh = refreshTodos();
  const early = await nextRequests();
  await changeTodos(async () => {});
  for (const answer of await nextRequests()) answer('after the change');
  await expect.poll(shown).toBe('after the change');
  for (const answer of early) answer('before the change');
  await refresh;
  expect(shown()).toBe('after the change');
});
