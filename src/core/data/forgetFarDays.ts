import type { InMemoryCache } from '@apollo/client';
import type { Modifier } from '@apollo/client/cache';
import { addDays, format } from 'date-fns';
import { dateDisplayFormat } from '@/core/dates/dateDisplayFormat';

const CALENDAR = ['tasks', 'dailyPlanItems', 'listItems'];
/** It weighs the most: for a family with somebody abroad, a day may take a fifteenth of the store. */
const CALENDAR_DAYS_BEHIND = 2;
/** Tiles of a former day stand in for those of today, where there is no connection. */
export const TILE_DAYS_BEHIND = 14;
const DAYS_AHEAD = 60;

/** Takes out what was asked for on behalf of a day that is far from today: each would be stored for good. */
export function forgetFarDays(cache: InMemoryCache, today = new Date()): void {
  const day = (days: number) => format(addDays(today, days), dateDisplayFormat.numeric);
  const unlessFar = (daysBehind: number): Modifier<unknown> => {
    const [first, last] = [day(-daysBehind), day(DAYS_AHEAD)];
    return (value, { storeFieldName, DELETE }) => {
      const days = storeFieldName.match(/\d{4}-\d\d-\d\d/g);
      const isFar = days && ((days.at(-1) ?? '') < first || (days[0] ?? '') > last);
      return isFar ? DELETE : value;
    };
  };
  const [calendar, tile] = [unlessFar(CALENDAR_DAYS_BEHIND), unlessFar(TILE_DAYS_BEHIND)];
  cache.modify({
    id: 'ROOT_QUERY',
    fields: (value, field) => (CALENDAR.includes(field.fieldName) ? calendar : tile)(value, field),
  });
  const lists = Object.keys(cache.extract()).filter((id) => /^(EventList|MealPlan):/.test(id));
  for (const id of lists) cache.modify({ id, fields: tile });
  cache.gc();
}
