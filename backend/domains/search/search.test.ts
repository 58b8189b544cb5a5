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
