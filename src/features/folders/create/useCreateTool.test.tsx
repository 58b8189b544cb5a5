import { screen } from '@testing-library/react';
import { Pressable, Text } from 'react-native';
import { expect, it } from 'vitest';
import { saveLocalSettings } from '@/core/state/settings';
import { renderScreen } from '@/testing/renderScreen';
import { startTestBackend } from '@/testing/testBackend';
import { useCreateTool } from './useCreateTool';

function NewSheet({ discussionId }: { discussionId: string }) {
  const { handleCreateTool } = useCreateTool();
  return (
    <Pressable role="button" onPress={() => handleCreateTool({ tool: 'ExpenseList', discussionId })}>
      <Text>Add</Text>
    </Pressable>
  );
}

it.each([
  ['EUR', { currency: 'EUR' }],
  ['USD', {}],
])('a new expense sheet of somebody who counts in %s keeps %j for everybody', async (currency, kept) => {
  const backend = await startTestBackend();
  const [folder] = backend.store.table('folders').all();
  const { user } = await renderScreen(() => <NewSheet discussionId={folder?.id ?? ''} />, { backend });
  saveLocalSettings({ currency });
  const sheets = () => backend.store.table('lists').where('kind', 'ExpenseList');
  const before = sheets().length;
  await user.click(screen.getByText('Add'));
  await expect.poll(sheets).toHaveLength(before + 1);
  expect(sheets().at(-1)?.metadata).toEqual(kept);
});
