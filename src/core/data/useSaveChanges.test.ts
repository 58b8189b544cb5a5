import { expect, it } from 'vitest';
import { createSaveChanges } from './useSaveChanges';

it('sends what differs from before, and what was taken back after a try without an answer', async () => {
  const save = createSaveChanges();
  const before = { name: 'School', place: 'Town' };
  const sent: object[] = [];
  const send = async ({ idempotencyKey, ...changes }: { idempotencyKey: string }) => {
    sent.push(changes);
    if (sent.length === 1) throw new Error('lost');
  };
  const renamed = { ...before, name: 'Schol' };
  await expect(save('folder', renamed, before, send)).rejects.toThrow('lost');
  for (const input of [before, before]) await save('folder', input, before, send);
  expect(sent).toEqual([{ name: 'Schol' }, { name: 'School' }, {}]);
});
