import type { NormalizedCacheObject, Reference } from '@apollo/client';
import { addDays } from 'date-fns';
import { localDay } from '@/core/dates/floatingTime';

const DAYS_AHEAD = 30;
/** As many rows of a list are stored however far ahead they are. */
const FIRST_ROWS = 100;

/** What is stored of event lists: a year of all that happens every day would take the room of everything else. */
export function withoutFarEvents(records: NormalizedCacheObject): NormalizedCacheObject {
  const end = localDay(addDays(new Date(), DAYS_AHEAD));
  const near = new Set<string>();
  const isNear = ({ __ref }: Reference, index: number) => {
    const { startDate, occurringOn } = records[__ref] ?? {};
    const isStored = index < FIRST_ROWS || String(startDate ?? occurringOn ?? '') <= end;
    if (isStored) near.add(__ref);
    return isStored;
  };
  const shorten = ([field, value]: [string, unknown]) => {
    const rows = (value as { nodes?: readonly Reference[] } | null)?.nodes;
    return [field, rows ? { ...(value as object), nodes: rows.filter(isNear) } : value];
  };
  const stored = { ...records };
  for (const [id, record] of Object.entries(records))
    if (record?.__typename === 'EventList')
      stored[id] = Object.fromEntries(Object.entries(record).map(shorten));
  for (const id in stored) if (id.startsWith('EventListItem:') && !near.has(id)) delete stored[id];
  return stored;
}
