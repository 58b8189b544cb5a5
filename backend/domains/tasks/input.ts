// Reading what apps send about to-dos.
import { opened } from '../../access.ts';
import type { Context } from '../../context.ts';
import { readDay, readMoment } from '../../dates/dates.ts';
import { recurrenceOf } from '../../dates/recurrence.ts';
import type { Series } from '../../dates/ruleDays.ts';
import type { Item, ListRecord, Schedule, TodoDetails } from '../../records.ts';
import type { TaskInput } from '../../types.generated.ts';
import { sectionIn, sectionNamed } from '../lists/sections.ts';

export const openSchedule = (context: Context, id: string): Schedule =>
  opened(context, context.store.table('schedules').get(id));

export const openItem = (context: Context, id: string): Item =>
  opened(context, context.store.table('items').get(id));

/** What a to-do keeps when it begins or ceases to repeat. */
export const commonOf = (origin: Item | Schedule, list: ListRecord): TodoDetails => {
  const { name, emoji, description, location, assigneeIds, minutesBefore, notifyType } = origin;
  const sectionId = origin.listId === list.id ? origin.sectionId : null;
  return { name, emoji, description, location, assigneeIds, minutesBefore, notifyType, sectionId };
};

/** The section of an input: its id, where one is given, wins over a name. */
export function sectionOf(
  { store }: Context,
  listId: string,
  { sectionId, sectionName }: Pick<TaskInput, 'sectionId' | 'sectionName'>,
): string | null | undefined {
  if (sectionId !== undefined) return sectionIn(store, listId, sectionId);
  return sectionName === undefined ? undefined : sectionNamed(store, listId, sectionName);
}

export const toEmoji = (emoji: string | null | undefined) =>
  emoji === undefined ? undefined : emoji?.trim() || null;

/** A series without any day would show nowhere, and nobody could mend it. */
export function checkDays(series: Series): void {
  if (!recurrenceOf({ ...series, exdates: [] }, series.timeZone).next(0))
    throw new Error('This would end before its first day. Please choose a later end.');
}

/**
 * Leaves out what an input doesn't mention, so that it stays as it was. Each field has to be named: one that was forgotten
 * would never be stored.
 */
export const definedFields = <T extends object>(fields: { [K in keyof T]-?: T[K] | undefined }): Partial<T> =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== undefined)) as Partial<T>;

/** The dates of an input. An absent one stays absent, an empty one is taken away. */
export function dateFields(
  { viewer }: Context,
  { occurringOn, startDate, endDate }: Pick<TaskInput, 'occurringOn' | 'startDate' | 'endDate'>,
): Partial<Pick<Item, 'occurringOn' | 'startDate' | 'endDate'>> {
  return definedFields<Pick<Item, 'occurringOn' | 'startDate' | 'endDate'>>({
    occurringOn: occurringOn === undefined ? undefined : readMoment(occurringOn),
    startDate: startDate === undefined ? undefined : readDay(startDate, viewer.timeZone),
    endDate: endDate === undefined ? undefined : readDay(endDate, viewer.timeZone),
  });
}
