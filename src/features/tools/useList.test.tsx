import { makeVar } from '@apollo/client';
import { useReactiveVar } from '@apollo/client/react';
import { act, screen } from '@testing-library/react';
import { Pressable, Text } from 'react-native';
import { it } from 'vitest';
import { reactiveApolloClient, reactiveListQueryVar } from '@/core/state/reactiveVariables';
import {
  CreateListDocument,
  CreateTaskDocument,
  CurrentUserDocument,
  EditTaskPartialDocument,
} from '@/graphql/operations.generated';
import { renderScreen } from '@/testing/renderScreen';
import { useList } from './useList';

const openListId = makeVar('');

function Items() {
  const { listItems = [], handleFetchMore, data } = useList({ listId: useReactiveVar(openListId) });
  return (
    <Pressable role="button" onPress={handleFetchMore}>
      {data && <Text>{`${listItems.length} of ${data.pendingCount}`}</Text>}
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

it('keeps all pages that are loaded when a change has it read anew', async () => {
  reactiveListQueryVar('status:pending');
  const { user, backend } = await renderScreen(Items);
  const listId = await makeList(30);
  act(() => void openListId(listId));
  await user.click(await screen.findByText('25 of 30'));
  await screen.findByText('30 of 30');

  const [item] = backend.store.table('items').where('listId', listId);
  await act(() =>
    client().mutate({
      mutation: EditTaskPartialDocument,
      variables: {
        input: { id: item?.id ?? '', taskType: 'Task', taskPartialInput: { status: 'complete' } },
      },
    }),
  );
  await screen.findByText('29 of 29');
});
