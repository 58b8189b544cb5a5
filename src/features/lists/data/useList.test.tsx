import { makeVar } from '@apollo/client';
import { useReactiveVar } from '@apollo/client/react';
import { act, screen } from '@testing-library/react';
import { Pressable, Text } from 'react-native';
import { expect, it } from 'vitest';
import { reactiveApolloClient, reactiveListQueryVar } from '@/core/state/reactiveVariables';
import {
  CreateListDocument,
  CreateTaskDocument,
  CurrentUserDocument,
  EditTaskPartialDocument,
} from '@/graphql/operations.generated';
import { renderScreen } from '@/testing/renderScreen';
import { changeOpenList, openListVariables, refetchList } from './openList';
import { useList } from './useList';

const openListId = makeVar('');

function Items() {
  const { listItems = [], handleFetchMore, data } = useList({ listId: useReactiveVar(openListId) });
  return (
    <Pressable role="button" onPress={handleFetchMore}>
      {data && <Text>{`${listItems.length} of ${data.pendingCount}`}</Text>}
      {listItems.slice(0, 2).map(({ id, name }) => (
        <Text key={id}>{name}</Text>
      ))}
    </Pressable>
  );
}

const client = () => reactiveApolloClient()!;

async function makeList(count: number): Promise<string> {
  const { data } = await client().query({ query: CurrentUserDocument });
  const discussionId = data?.currentUser?.discussions?.[0]?.id ?? '';
  const input = { discussionId, input: { type: 'CheckList' as const, name: 'Trip' } };
  const made = await client().mutate({ mutation: CreateListDocument, variables: { input } });
  const listId = made.data?.createList?.list?.id ?? '';
  for (let number = count; number > 0; number--) {
    const item = { name: `Item ${number}`, emoji: ' ', status: 'pending' as const };
    const taskInput = { ...item, listId, discussionId };
    await client().mutate({ mutation: CreateTaskDocument, variables: { input: { taskInput } } });
  }
  return listId;
}

const tick = (id: string) =>
  client().mutate({
    mutation: EditTaskPartialDocument,
    variables: { input: { id, taskType: 'Task', taskPartialInput: { status: 'complete' } } },
  });

it('keeps all pages when it is read anew, and never shows an answer from before a change', async () => {
  reactiveListQueryVar('status:pending');
  const { user } = await renderScreen(Items);
  const listId = await makeList(30);
  act(() => void openListId(listId));
  await user.click(await screen.findByText('25 of 30'));
  await screen.findByText('30 of 30');

  const variables = openListVariables(listId);
  const [first, second] = (await refetchList(variables))?.list?.items?.nodes ?? [];
  await changeOpenList(listId, async () => {
    client().cache.evict({ id: client().cache.identify({ ...first }) });
    // The answer still has what was just taken away.
    await act(() => refetchList(variables));
    expect(screen.queryByText('Item 1')).toBeNull();
    return tick(first?.id ?? '');
  });
  await screen.findByText('29 of 29');
  expect(screen.queryByText('Item 1')).toBeNull();

  await expect(changeOpenList(listId, () => tick('nothing'))).rejects.toThrow();
  await changeOpenList(listId, () => tick(second?.id ?? ''));
  await screen.findByText('28 of 28');
});
