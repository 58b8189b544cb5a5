import type { InMemoryCache } from '@apollo/client';
import type { Modifier } from '@apollo/client/cache';
import { addDays, format } from 'date-fns';
import { dateDisplayFormat } from '@/core/dates/dateDisplayFormat';

const DAYS_BEHIND = 14;
const DAYS_AHEAD = 60;

/** Takes out what was asked for on behalf of a day that is far from today: each would be stored for good. */
export function forgetFarDays(cache: InMemoryCache, today = new Date()): void {
  const day = (days: number) => format(addDays(today, days), dateDisplayFormat.numeric);
  const [first, last] = [day(-DAYS_BEHIND), day(DAYS_AHEAD)];
  const unlessFar: Modifier<unknown> = (value, { storeFieldName, DELETE }) => {
    const days = storeFieldName.match(/\d{4}-\d\d-\d\d/g);
    const isFar = days && ((days.at(-1) ?? '') < first || (days[0] ?? '') > last);
    return isFar ? DELETE : value;
  };
  const ofCalendar = { tasks: unlessFar, dailyPlanItems: unlessFar, listItems: unlessFar };
  const ofTiles = { stacks: unlessFar, tools: unlessFar, todos: unlessFar };
  cache.modify({ id: 'ROOT_QUERY', fields: { ...ofCalendar, ...ofTiles } });
  const lists = Object.keys(cache.extract()).filter((id) => /^(EventList|MealPlan):/.test(id));
  for (const id of lists) cache.modify({ id, fields: { items: unlessFar, totalCount: unlessFar } });
  cache.gc();
}
