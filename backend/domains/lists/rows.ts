// The rows of lists: items, and the occurrences of repeating to-dos.
import { memberIdsOf, visibleFolder } from '../../access.ts';
import type { Context } from '../../context.ts';
import { addDays, DAY, dayOf, fromFloating, startOfDay, todayIn } from '../../dates/dates.ts';
import type { Occurrence } from '../../dates/recurrence.ts';
import type { Filter } from '../../graphql/filter.ts';
import type { Item, ListRecord, Schedule, SectionRecord } from '../../records.ts';
import type { Store } from '../../storage/store.ts';
import type { ResolversParentTypes, TaskStatus } from '../../types.generated.ts';
import { daysSeenFrom, momentOf, seenFrom, shownStart } from '../tasks/otherClocks.ts';

/** Endless series are followed this far. */
const HORIZON = 366 * DAY;

export type Row =
  { item: Item; schedule?: undefined } | { item?: undefined; schedule: Schedule; occurrence: Occurrence };

export const keyOf = (row: Row): string =>
  row.item
    ? `t-${row.item.id}`
    : `ts-${row.schedule.id}${row.occurrence.start.replace(/\D/g, '').slice(0, 14)}`;

/** The key without the occurrence: all occurrences of a to-do share one place in an order. */
export const placeKeyOf = (row: Row): string => (row.item ? `t-${row.item.id}` : `ts-${row.schedule.id}`);

export function placeKeyFrom(key: string): string {
  const own = key.replace(/^keep-item-position-/, '');
  return own.startsWith('ts-') ? own.slice(0, -14) : own;
}

export const recordOf = (row: Row): Item | Schedule => row.item ?? row.schedule;

export const statusOf = (row: Row): TaskStatus => row.item?.status ?? 'pending';

/** When a row is due: a moment, or the beginning of a day with that day's end. */
export interface Due {
  at: number;
  /** The moment from which on it is late. */
  until: number;
}

export function dueOf({ store, viewer: { timeZone } }: Context, row: Row): Due | undefined {
  if (row.schedule) {
    const { at, floating, day } = row.occurrence;
    return { at, until: day ? fromFloating(floating + DAY, timeZone) : at };
  }
  const { startDate, endDate, occurringOn, scheduleId } = row.item;
  if (startDate) {
    const at = startOfDay(startDate, timeZone);
    return { at, until: endDate && endDate > startDate ? startOfDay(endDate, timeZone) : at + DAY };
  }
  if (!occurringOn) return undefined;
  const schedule = scheduleId ? store.table('schedules').get(scheduleId) : undefined;
  const at = schedule ? momentOf(schedule, occurringOn) : Date.parse(occurringOn);
  return { at, until: at };
}

export interface Window {
  /** Days, both included, in the viewer's time zone. */
  from?: string | null;
  to?: string | null;
}

/**
 * The occurrences that concern somebody now: the latest one up to today if it is still open, and in a window also
 * those ahead. Older ones that were never ticked are let go: yesterday's dishes don't come back.
 */
function openOccurrences(context: Context, schedule: Schedule, { from, to }: Window): Occurrence[] {
  const { recurrence, startOf, toShown } = daysSeenFrom(context, schedule);
  const tomorrow = startOf(addDays(todayIn(context.viewer.timeZone, context.now()), 1));
  const current = recurrence.latest(tomorrow - 1);
  if (!from && !to) {
    const open = current ?? recurrence.next(tomorrow);
    return open ? [toShown(open)] : [];
  }
  const first = from ? startOf(from) : -Infinity;
  const last = Math.min(to ? startOf(addDays(to, 1)) - 1 : Infinity, tomorrow + HORIZON);
  const isIn = current && current.floating >= first && current.floating <= last;
  const ahead = last >= tomorrow ? recurrence.between(Math.max(first, tomorrow), last) : [];
  return (isIn ? [current, ...ahead] : ahead).map(toShown);
}

export function rowsOf(context: Context, list: Pick<ListRecord, 'id' | 'kind'>, window: Window = {}): Row[] {
  const { store } = context;
  const items: Row[] = store
    .table('items')
    .where('listId', list.id)
    .map((item) => ({ item }));
  if (list.kind !== 'TaskList') return items;
  for (const schedule of store.table('schedules').where('listId', list.id))
    for (const occurrence of openOccurrences(context, schedule, window)) items.push({ schedule, occurrence });
  return items;
}

export const sectionsOf = (store: Store, listId: string): SectionRecord[] =>
  store
    .table('sections')
    .where('listId', listId)
    .sort((a, b) => a.position - b.position);

/** As a list shows them: what has no section first, then section by section. */
export function inListOrder(store: Store, listId: string, rows: Row[]): Row[] {
  const places = new Map(sectionsOf(store, listId).map(({ id }, index) => [id, index + 1]));
  const section = (row: Row) => places.get(recordOf(row).sectionId ?? '') ?? 0;
  return rows.sort((a, b) => section(a) - section(b) || recordOf(a).sortOrder - recordOf(b).sortOrder);
}

export function byDueDate(context: Context, rows: Row[]): Row[] {
  const at = new Map(rows.map((row) => [row, dueOf(context, row)?.at ?? Infinity]));
  const due = (row: Row) => at.get(row) as number;
  return rows.sort((a, b) =>
    due(a) === due(b) ? recordOf(a).sortOrder - recordOf(b).sortOrder : due(a) - due(b),
  );
}

/** The rows that a list shows for a filter such as "status:pending,complete sort:due_date". */
export function listRows(context: Context, list: ListRecord, filter: Filter): Row[] {
  const statuses = filter.list('status');
  const isTodos = list.kind === 'TaskList';
  const rows = rowsOf(context, list).filter((row) =>
    // To-dos are what is still to be done, unless somebody asks for others.
    statuses ? statuses.includes(statusOf(row)) : !isTodos || statusOf(row) === 'pending',
  );
  if (isTodos && filter.text('sort') === 'due_date') return byDueDate(context, rows);
  const ordered = inListOrder(context.store, list.id, rows);
  if (statuses) return ordered;
  return [
    ...ordered.filter((row) => statusOf(row) === 'pending'),
    ...ordered.filter((row) => statusOf(row) !== 'pending'),
  ];
}

/** The recipe of a meal, for those who may open it and as long as whoever planned the meal may. */
export function recipeOf({ store, viewer }: Context, { createdById, meal }: Item): Item | undefined {
  const recipe = store.table('items').get(meal?.recipeId);
  const cooks = recipe ? memberIdsOf({ store }, recipe.folderId) : [];
  return cooks.includes(viewer.id) || cooks.includes(createdById) ? recipe : undefined;
}

export function toListItem(
  context: Context,
  row: Row,
): ResolversParentTypes['ListItem'] & { __typename: 'ListItem' } {
  const { store } = context;
  const record = recordOf(row);
  const { item, schedule } = row;
  const origin = schedule ?? store.table('schedules').get(item?.scheduleId);
  const common = {
    __typename: 'ListItem' as const,
    id: record.id,
    key: keyOf(row),
    name: record.name,
    emoji: record.emoji,
    status: statusOf(row),
    description: record.description,
    originalOccurringOn: origin && seenFrom(context, origin).originalOccurringOn,
    users: store.table('people').getAll(record.assigneeIds),
    discussion: visibleFolder(context, record.folderId),
    sectionId: record.sectionId,
    listId: record.listId,
    list: store.table('lists').get(record.listId),
  };
  if (schedule) {
    const { start, day } = row.occurrence;
    const endDate = day && dayOf(Date.parse(day) + DAY);
    return { ...common, type: 'in-memory-task', occurringOn: start, startDate: day, endDate };
  }
  return {
    ...common,
    type: 'task',
    occurringOn: shownStart(context, item),
    startDate: item.startDate,
    endDate: item.endDate,
    numberOf: item.numberOf,
    measurement: item.measurement,
    amount: item.amount,
    recipeLink: item.meal?.recipeLink,
    mealCategoryType: item.meal?.category,
    recipe: recipeOf(context, item),
  };
}
