import type { InMemoryCache } from '@apollo/client';
import type { Modifier } from '@apollo/client/cache';
import { addDays } from 'date-fns';
import { localDay } from '@/core/dates/floatingTime';

const DAYS_BEHIND = 2;
/** The page of the next month ends sooner. */
const DAYS_AHEAD = 70;

/** Takes out what was asked for on behalf of a day that is far from today: each would be stored for good. */
export function forgetFarDays(cache: InMemoryCache, today = new Date()): void {
  const [first, last] = [localDay(addDays(today, -DAYS_BEHIND)), localDay(addDays(today, DAYS_AHEAD))];
  const unlessFar: Modifier<unknown> = (value, { storeFieldName, DELETE }) => {
    const end = storeFieldName
      .match(/\d{4}-\d\d-\d\d/g)
      ?.sort()
      .at(-1);
    return end && (end < first || end > last) ? DELETE : value;
  };
  const lists = Object.keys(cache.extract()).filter((id) => /^(EventList|MealPlan):/.test(id));
  for (const id of ['ROOT_QUERY', ...lists]) cache.modify({ id, fields: unlessFar });
  cache.gc();
}
