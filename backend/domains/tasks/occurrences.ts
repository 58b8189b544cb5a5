// Single occurrences of a repeating to-do. One that somebody ticks or changes by itself becomes a to-do of its own, which
// knows its day: whoever comes second goes on with it, wherever it was moved.
import { isDeepStrictEqual } from 'node:util';
import { dayId } from '../../../src/core/dates/dayId.ts';
import { openList } from '../../access.ts';
import type { Context } from '../../context.ts';
import { addDays } from '../../dates/dates.ts';
import { recurrenceOf } from '../../dates/recurrence.ts';
import { calledOff } from '../../notThere.ts';
import type { Item, Schedule } from '../../records.ts';
import { addItems } from '../lists/items.ts';
import { toolChanged } from '../tools/tools.ts';
import { commonOf } from './input.ts';
import { ownStart } from './otherClocks.ts';

/** What apps call an occurrence, on the clock of their reader. */
type Named = string | null | undefined;

function find(context: Context, schedule: Schedule, named: Named) {
  if (!named) throw new Error('Say which occurrence of the repeating to-do is meant.');
  const items = context.store.table('items');
  const exclusion = ownStart(context, schedule, named);
  const day = recurrenceOf(schedule, schedule.timeZone).dayNamed(exclusion);
  const standsFor = dayId(schedule, day);
  const [own] = items.where('standsFor', standsFor);
  return { standsFor, day, start: exclusion, own };
}

const datesOn = (schedule: Schedule, day: string): Pick<Item, 'occurringOn' | 'startDate' | 'endDate'> =>
  schedule.originalStartDate
    ? { occurringOn: null, startDate: day, endDate: addDays(day, 1) }
    : {
        occurringOn: recurrenceOf(schedule, schedule.timeZone).exclusionOn(day),
        startDate: null,
        endDate: null,
      };

function setOpen(context: Context, schedule: Schedule, start: string, isOpen: boolean): Schedule {
  const recurrence = recurrenceOf(schedule, schedule.timeZone);
  const others = schedule.exdates.filter((text) => recurrence.dayNamed(text) !== recurrence.dayNamed(start));
  const exdates = isOpen ? others : [...others, start];
  return context.store.table('schedules').update(schedule.id, { exdates });
}

/** Takes an occurrence out of its series, unless it has left it. */
export function takeOut(context: Context, schedule: Schedule, named: Named): Item {
  const { standsFor, day, start, own } = find(context, schedule, named);
  if (own) return own;
  if (recurrenceOf(schedule, schedule.timeZone).isLeftOut(start)) throw calledOff();
  setOpen(context, schedule, start, false);
  const list = openList(context, schedule.listId);
  const fields = {
    ...commonOf(schedule, list),
    ...datesOn(schedule, day),
    scheduleId: schedule.id,
    standsFor,
  };
  return addItems(context, list, [fields])[0] as Item;
}

/** Gives an occurrence back to its series. Answers it when it can't go back: somebody has made something else of it. */
export function giveBack(context: Context, schedule: Schedule, named: Named): Item | undefined {
  const { start, own } = find(context, schedule, named);
  const list = openList(context, schedule.listId);
  if (!own) {
    if (recurrenceOf(schedule, schedule.timeZone).isLeftOut(start)) throw calledOff();
    return undefined;
  }
  const isSame = isDeepStrictEqual(commonOf(own, list), commonOf(schedule, list));
  if (!(isSame && own.scheduleId)) return own;
  context.store.table('items').delete(own.id);
  setOpen(context, schedule, start, true);
  return undefined;
}

/** Leaves an occurrence out for good, with what somebody has made of it. */
export function callOff(context: Context, schedule: Schedule, named: Named): Schedule {
  const { start, own } = find(context, schedule, named);
  if (own) context.store.table('items').delete(own.id);
  toolChanged(context, schedule.listId);
  return setOpen(context, schedule, start, false);
}

/**
 * Days that were changed or done by themselves go on standing for their day when the series is moved. What is still to
 * be done moves along: its date is that of the series until somebody gives it another one, and then it has left.
 */
export function followSchedule(
  { store }: Context,
  before: Schedule,
  schedule: Schedule,
  follow: (day: string) => string,
): void {
  const items = store.table('items');
  const prefix = dayId(before, '');
  for (const item of items.all()) {
    if (!item.standsFor?.startsWith(prefix)) continue;
    const day = follow(item.standsFor.slice(prefix.length));
    const isOpen = item.scheduleId !== null && item.status === 'pending';
    items.update(item.id, { standsFor: dayId(schedule, day), ...(isOpen && datesOn(schedule, day)) });
  }
}
