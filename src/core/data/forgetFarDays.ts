import type { InMemoryCache } from '@apollo/client';
import type { Modifier } from '@apollo/client/cache';
import { addDays, format } from 'date-fns';
import { dateDisplayFormat } from '@/core/dates/dateDisplayFormat';

const DAYS_BEHIND = 14;
const DAYS_AHEAD = 60;

/** Takes out the days of the calendar that somebody looked at once, far from today: each would be stored for good. */
export function forgetFarDays(cache: InMemoryCache, today = new Date()): void {
  const day = (days: number) => format(addDays(today, days), dateDisplayFormat.numeric);
  const [first, last] = [day(-DAYS_BEHIND), day(DAYS_AHEAD)];
  const unlessFar: Modifier<unknown> = (value, { storeFieldName, DELETE }) => {
    const days = storeFieldName.match(/\d{4}-\d\d-\d\d/g);
    const isFar = days && ((days.at(-1) ?? '') < first || (days[0] ?? '') > last);
    return isFar ? DELETE : value;
  };
  cache.modify({
    id: 'ROOT_QUERY',
    fields: { tasks: unlessFar, dailyPlanItems: unlessFar, listItems: unlessFar },
  });
  cache.gc();
}
