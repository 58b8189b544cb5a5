import { expect, test } from 'vitest';
import { household } from '../../household.ts';

test.each([
  ["grandma's", '<em>Grandma’s</em> café'],
  ['cafe', 'Grandma’s <em>café</em>'],
  ['CAFÉ', 'Grandma’s <em>café</em>'],
  ["ma's caf", '<em>Grandma’s</em> <em>café</em>'],
])('"%s" is found however it is written', (term, shown) => {
  const { ask } = household('2027-05-12T14:00:00Z');
  ask('ann', 'CreateDiscussion', { input: { name: 'Grandma’s café', userIds: [] } });
  const { search } = ask('ann', 'Search', { term });
  expect(JSON.parse(search[0]?.highlights ?? '{}').name).toBe(shown);
});

test('of many appointments the next ones come first, and then the last ones', () => {
  const { ask } = household('2027-05-12T14:00:00Z');
  for (const day of ['2026-03-01', '2027-09-01', '2027-05-01', '2027-05-20'])
    ask('ann', 'CreateDailyPlanItem', {
      input: { dailyPlanItemInput: { name: 'Dentist', userIds: ['ann'], occurringOn: `${day}T10:00:00Z` } },
    });
  const { search } = ask('ann', 'Search', { term: 'dentist' });
  expect(search.map((event: { occurringOn: string }) => event.occurringOn.slice(0, 10))).toEqual([
    '2027-05-20',
    '2027-09-01',
    '2027-05-01',
    '2026-03-01',
  ]);
});
