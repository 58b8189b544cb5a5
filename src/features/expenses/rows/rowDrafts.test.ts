import { expect, test, vi } from 'vitest';
import { createRowDrafts, saveRow } from './rowDrafts';

function start(isEntry: boolean) {
  const row = createRowDrafts().of('row');
  const answers: PromiseWithResolvers<void>[] = [];
  const send = vi.fn((_row: { name: string; amount: number; totalChange: number }) => {
    const answer = Promise.withResolvers<void>();
    answers.push(answer);
    return answer.promise;
  });
  const saved = isEntry ? { name: '', amount: '', value: 0 } : { name: 'Milk', amount: '2.00', value: 2 };
  const save = () => saveRow({ row, saved, isEntry, currency: 'USD', send });
  return { draft: row.draft, save, send, answers };
}
const moment = () => new Promise((resolve) => setTimeout(resolve));

test('what is typed into the entry row while it is saved makes the next row, not the same one again', async () => {
  const { draft, save, send, answers } = start(true);
  draft.write({ name: 'Milk', amount: '3.50' });
  save();
  save();
  draft.write({ name: 'Bread', amount: '3.50' });
  answers[0]?.resolve();
  await moment();
  expect(send.mock.calls).toEqual([
    [{ name: 'Milk', amount: 3.5, totalChange: 3.5 }],
    [{ name: 'Bread', amount: 0, totalChange: 0 }],
  ]);
  answers[1]?.resolve();
  await moment();
  expect(draft.read()).toEqual({});
  await save();
  expect(send).toHaveBeenCalledTimes(2);
});

test('the second save of a row counts from the first', async () => {
  const { draft, save, send, answers } = start(false);
  draft.write({ amount: '5' });
  save();
  draft.write({ ...draft.read(), name: 'Cream' });
  save();
  answers[0]?.resolve();
  await moment();
  expect(send.mock.calls.map(([row]) => row)).toEqual([
    { name: 'Milk', amount: 5, totalChange: 3 },
    { name: 'Cream', amount: 5, totalChange: 0 },
  ]);
});

test('a failed save keeps the text for the next one', async () => {
  const { draft, save, send, answers } = start(false);
  draft.write({ amount: '5' });
  const first = save();
  answers[0]?.reject(new Error('Offline'));
  await expect(first).rejects.toThrow();
  expect(draft.read()).toEqual({ amount: '5' });
  save();
  expect(send).toHaveBeenCalledTimes(2);
});
