import { act, fireEvent, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { reactiveApolloClient } from '@/core/state/reactiveVariables';
import { renderScreen } from '@/testing/renderScreen';
import { startTestBackend } from '@/testing/testBackend';
import { EditListItem } from './EditListItem';

it('keeps what is typed while the item is read anew and changes', async () => {
  const backend = await startTestBackend();
  const stove = backend.store
    .table('items')
    .all()
    .find(({ name }) => name === 'Stove')!;
  const params = { id: stove.id, listId: stove.listId, listType: 'CheckList' };
  await renderScreen(EditListItem, { params, backend });
  const field = () => screen.getByRole<HTMLInputElement>('textbox', { name: 'Name' });
  await screen.findByDisplayValue('Stove');
  fireEvent.change(field(), { target: { value: 'Camping stove' } });

  const client = reactiveApolloClient()!;
  globalThis.fetch = () => new Promise(() => {});
  await act(async () => {
    void client.refetchQueries({ include: 'active' });
    client.cache.modify({ id: `Tasks:${stove.id}`, fields: { status: () => 'complete' } });
  });
  expect(field().value).toBe('Camping stove');
});
