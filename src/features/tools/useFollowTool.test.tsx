import { useRoute } from '@react-navigation/native';
import { screen } from '@testing-library/react';
import { Text } from 'react-native';
import { it } from 'vitest';
import { reactiveApolloClient } from '@/core/state/reactiveVariables';
import { EditListDocument } from '@/graphql/operations.generated';
import { renderScreen } from '@/testing/renderScreen';
import { startTestBackend } from '@/testing/testBackend';
import { useFollowTool } from './useFollowTool';
import { useList } from './useList';

function Tool() {
  const { listId, externalChatId } = useRoute().params as Record<'listId' | 'externalChatId', string>;
  useFollowTool(useList({ listId }).data);
  return <Text>{`in ${externalChatId}`}</Text>;
}

it('names the folder to which somebody moves a tool that is open', async () => {
  const backend = await startTestBackend();
  const { store } = backend;
  const list = store.table('lists').where('name', 'Groceries')[0]!;
  const folders = store.table('folders').all();
  const home = folders.find(({ id }) => id === list.folderId)!;
  const other = folders.find(({ id }) => id !== list.folderId)!;
  await renderScreen(Tool, { backend, params: { listId: list.id, externalChatId: home.externalChatId } });
  await screen.findByText(`in ${home.externalChatId}`);
  const input = { listId: list.id, input: { discussionId: other.id } };
  await reactiveApolloClient()!.mutate({ mutation: EditListDocument, variables: { input } });
  await screen.findByText(`in ${other.externalChatId}`);
});
