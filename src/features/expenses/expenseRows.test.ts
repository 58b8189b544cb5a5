import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { beforeEach, expect, test } from 'vitest';
import { startSending } from '@/core/data/outbox';
import {
  reactiveApolloClient,
  reactiveAuthenticated,
  reactiveCurrentUserId,
} from '@/core/state/reactiveVariables';
import { entryOf, expenseRows, sendEntry, typeEntry, withNewRows } from './expenseRows';
import { NEW_EXPENSE_LIST_ITEM } from './expenseSheet';

const LIST = 'sheet';
const entry = () => entryOf(expenseRows.all(), LIST)?.input.name;
const moment = () => new Promise((resolve) => setTimeout(resolve, 20));

let people = 0;
beforeEach(() => {
  people += 1;
  reactiveCurrentUserId(`ann${people}`);
  reactiveAuthenticated(true);
  startSending();
  const mutate = () => Promise.reject(new CombinedGraphQLErrors({ errors: [{ message: 'No' }] }));
  reactiveApolloClient({ cache: { readQuery: () => null }, mutate } as never);
  return () => void reactiveApolloClient(undefined);
});

test('an expense that the server refuses is back in the entry row', async () => {
  typeEntry(LIST, { name: 'Tent' });
  sendEntry(LIST);
  expect(entry()).toBeUndefined();
  await moment();
  expect(entry()).toBe('Tent');
});

test('it never comes back into the next one', async () => {
  typeEntry(LIST, { name: 'Tent' });
  sendEntry(LIST);
  typeEntry(LIST, { name: 'Stove' });
  await moment();
  expect(entry()).toBe('Stove');
  expenseRows.takeBack(entryOf(expenseRows.all(), LIST)?.id ?? '');
  expect(entry()).toBeUndefined();
  expect(expenseRows.all().map(({ input }) => input.name)).toEqual(['Tent']);
});

test.each([
  ['is one of its own', ['bus'], 2],
  ['stands there already, when only its answer was lost', [], 1],
])('an expense like another one %s', (_, equalIds, count) => {
  const bus = { ...NEW_EXPENSE_LIST_ITEM, id: 'bus', name: 'Bus', amount: 2.5 };
  expect(withNewRows([bus], [['new', null, 'Bus 2.5', equalIds]])).toHaveLength(count);
});
