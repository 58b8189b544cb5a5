import { expect, it } from 'vitest';
import { withoutFarEvents } from './withoutFarEvents';

const refs = (ids: readonly string[]) => ids.map((id) => ({ __ref: `EventListItem:${id}` }));

it('stores the weeks ahead of a long event list, and all of a short one', () => {
  const event = (days: number) => ({
    __typename: 'EventListItem',
    occurringOn: new Date(Date.now() + days * 86_400_000).toISOString(),
  });
  const listOf = (ids: readonly string[]) => ({ __typename: 'EventList', items: { nodes: refs(ids) } });
  const often = Array.from({ length: 1000 }, (_, hours) => [`School~${hours}`, event(hours / 10)] as const);
  const ids = often.map(([id]) => id);
  const events = [...often, ['Holidays', event(200)] as const];
  const stored = withoutFarEvents({
    ...Object.fromEntries(events.map(([id, record]) => [`EventListItem:${id}`, record])),
    'EventList:long': listOf(ids),
    'EventList:short': listOf(['Holidays']),
  });
  const { nodes = [] } = (stored['EventList:long']?.items ?? {}) as { nodes?: unknown[] };
  expect(nodes.length / 10).toBeCloseTo(30, -1);
  expect(nodes).toEqual(refs(ids.slice(0, nodes.length)));
  expect(stored['EventList:short']).toEqual(listOf(['Holidays']));
  expect(Object.keys(stored)).toHaveLength(nodes.length + 1 + 2);
});
