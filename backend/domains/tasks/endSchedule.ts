import type { Context } from '../../context.ts';
import type { Item } from '../../records.ts';
import { momentOf } from './otherClocks.ts';

/** Deletes a series; what is done of it stays. */
export function endSchedule(context: Context, id: string): void {
  const { store } = context;
  for (const item of store.table('items').where('scheduleId', id))
    store.table('items').update(item.id, leaveSeries(context, item));
  store.table('schedules').delete(id);
}

/** Gives an occurrence of a series a date of its own. */
export function leaveSeries(
  { store }: Context,
  { scheduleId, startDate, occurringOn }: Item,
): Pick<Item, 'scheduleId' | 'occurringOn'> {
  const schedule = store.table('schedules').get(scheduleId);
  if (!schedule || startDate || !occurringOn) return { scheduleId: null, occurringOn };
  return { scheduleId: null, occurringOn: new Date(momentOf(schedule, occurringOn)).toISOString() };
}
