// Events in time: those of the calendar, and the rows of event lists.
import { folderIdsOf } from '../../access.ts';
import type { Context } from '../../context.ts';
import { addDays, DAY, dayOf, fromFloating, startOfDay, todayIn, toFloating } from '../../dates/dates.ts';
import { type Occurrence, recurrenceOf } from '../../dates/recurrence.ts';
import { isOnOtherClock } from '../../dates/ruleDays.ts';
import type { Filter } from '../../graphql/filter.ts';
import { checkTime } from '../../graphql/timeLimit.ts';
import type { EventRecord, EventSeries, ListRecord, Records } from '../../records.ts';
import { asksWhatRings, ringsForMaker } from '../../ringing.ts';
import type { Table } from '../../storage/store.ts';
import type { QueryUserFamilyDutiesArgs, ResolversParentTypes } from '../../types.generated.ts';
import { openCalendarIds } from '../calendars/accounts.ts';
import { isInvited, mayOpen } from './eventAccess.ts';
import { toEvent } from './occurrences.ts';

type EventListItem = ResolversParentTypes['EventListItem'];

/** How far an endless series is followed when no end is named. */
const AHEAD = 366;
/** Ten years of every day: whoever asks for more would hold up everybody. */
const MOST = 3660;
/** Nobody looks further ahead at once. */
const FURTHEST = 5 * AHEAD;
/** Older apps write this for an event without a date. */
const UNDATED = '2000-01-01T00:00:00';

const isUndated = ({ occurringOn, startDate }: EventRecord): boolean =>
  !startDate && (!occurringOn || occurringOn.startsWith(UNDATED));

/** The events that the viewer may see, of folders that aren't archived. */
export function visible<K extends 'events' | 'eventSeries'>(context: Context, kind: K): Records[K][] {
  const { store } = context;
  const table = store.table(kind) as unknown as Table<EventRecord | EventSeries>;
  const own = table.where('folderId', null).filter((event) => !event.calendarId && mayOpen(context, event));
  const outside = openCalendarIds(context).flatMap((id) => table.where('calendarId', id));
  const members = folderIdsOf(context, context.viewer.id);
  const open = [...members].filter((id) => store.table('folders').get(id)?.archivedAt === null);
  const inFolders = open.flatMap((folderId) => table.where('folderId', folderId));
  const invited = table
    .all()
    .filter((event) => event.folderId && !members.has(event.folderId) && isInvited(context, event));
  return [...inFolders, ...invited, ...own, ...outside] as Records[K][];
}

/** Whose events are asked for; nobody named stands for everybody. */
export const concerns =
  (context: Context, args: QueryUserFamilyDutiesArgs, filter: Filter) =>
  (event: EventRecord | EventSeries): boolean => {
    const { userIds, excludedUserIds } = args;
    const people = event.userIds.length > 0 ? event.userIds : [event.createdById];
    const rings = () =>
      asksWhatRings(args) && userIds.includes(event.createdById) && ringsForMaker(context, people, event);
    return (
      (userIds.length === 0 || people.some((id) => userIds.includes(id)) || rings()) &&
      !(excludedUserIds?.length && people.every((id) => excludedUserIds.includes(id))) &&
      (filter.list('source')?.includes(event.source) ?? true)
    );
  };

/** Whether an event touches the days from one to another, both included. */
export function happens(event: EventRecord, timeZone: string, from: string, to?: string): boolean {
  const { startDate, endDate, occurringOn, endingOn } = event;
  if (startDate)
    return (endDate && endDate > startDate ? endDate > from : startDate >= from) && (!to || startDate <= to);
  if (isUndated(event) || !occurringOn) return false;
  const start = Date.parse(occurringOn);
  const end = endingOn ? Date.parse(endingOn) : start;
  const begin = startOfDay(from, timeZone);
  return (start >= begin || end > begin) && (!to || start < startOfDay(addDays(to, 1), timeZone));
}

/** The occurrences that touch the days from one to another, which are the reader's. */
export function occurrencesOf(
  series: EventSeries,
  timeZone: string,
  from: string,
  to?: string,
  onlyNext = false,
): Occurrence[] {
  checkTime();
  const clock = isOnOtherClock(series, timeZone) ? series.timeZone : timeZone;
  const onClock = (floating: number) =>
    clock === timeZone ? floating : toFloating(fromFloating(floating, timeZone), clock);
  const recurrence = recurrenceOf(series, clock);
  const first = onClock(Date.parse(from)) - Math.max(0, lengthOf(series) - 1);
  if (onlyNext) return [recurrence.next(first) ?? []].flat();
  const end = Date.parse(to ?? addDays(from, AHEAD)) + DAY;
  const found = recurrence.between(first, onClock(end) - 1, MOST);
  if (found.length > 0 || to) return found;
  const next = recurrence.next(first);
  return next ? [next] : [];
}

function lengthOf({
  originalStartDate,
  originalEndDate,
  originalOccurringOn,
  originalEndingOn,
}: EventSeries): number {
  const start = originalStartDate ?? originalOccurringOn;
  const end = originalStartDate ? originalEndDate : originalEndingOn;
  return start && end ? Date.parse(end) - Date.parse(start) : 0;
}

function eventRow(context: Context, event: EventRecord): EventListItem {
  const { id, name, emoji, description, occurringOn, endingOn, startDate, endDate, userIds } = event;
  const dates = isUndated(event) ? {} : { occurringOn, endingOn, startDate, endDate };
  return {
    id,
    key: `e-${id}`,
    type: 'event',
    name,
    emoji,
    description,
    ...dates,
    users: context.store.table('people').getAll(userIds),
  };
}

function occurrenceRow(context: Context, series: EventSeries, occurrence: Occurrence): EventListItem {
  if (isOnOtherClock(series, context.viewer.timeZone)) return eventRow(context, toEvent(series, occurrence));
  const { start, day } = occurrence;
  const { id, name, emoji, description, originalOccurringOn, userIds } = series;
  const length = lengthOf(series);
  return {
    id,
    key: `es-${id}${start.replace(/\D/g, '').slice(0, 14)}`,
    type: 'event-schedule',
    name,
    emoji,
    description,
    originalOccurringOn,
    occurringOn: start,
    endingOn: new Date(Date.parse(start) + length).toISOString(),
    startDate: day,
    endDate: day && dayOf(Date.parse(day) + Math.max(DAY, length)),
    users: context.store.table('people').getAll(userIds),
  };
}

/** What lasts the whole day isn't over before its end. */
const isOver = ({ occurringOn, endingOn, endDate }: EventListItem, now: Date): boolean =>
  !endDate && Date.parse(endingOn ?? occurringOn ?? '') < now.getTime();

/**
 * The dated rows of an event list in the order of time; without a first day, the next one of each event. Whoever names a
 * day, but not "from then on", asks what lies ahead: nothing that is over.
 */
export function agenda(context: Context, list: ListRecord, filter: Filter): EventListItem[] {
  const { store, viewer, now } = context;
  const { timeZone } = viewer;
  const start = filter.date('start_date');
  const from = start?.day ?? todayIn(timeZone, now());
  const furthest = addDays(from, FURTHEST);
  const end = filter.date('end_date')?.day;
  const to = end && end > furthest ? furthest : end;
  // Whoever looks ahead only wants to know when it goes on, and whoever names no days, what there is.
  const onlyNext = filter.flag('use_start_date') ?? !start;
  const rows = [
    ...store
      .table('events')
      .where('listId', list.id)
      .filter((event) => happens(event, timeZone, from, to))
      .map((event) => ({
        at: event.startDate ? startOfDay(event.startDate, timeZone) : Date.parse(event.occurringOn ?? ''),
        row: eventRow(context, event),
      })),
    ...store
      .table('eventSeries')
      .where('listId', list.id)
      .flatMap((series) =>
        occurrencesOf(series, timeZone, from, to, onlyNext).map((occurrence) => ({
          at: occurrence.at,
          row: occurrenceRow(context, series, occurrence),
        })),
      ),
  ];
  const inOrder = rows.sort((a, b) => a.at - b.at).map(({ row }) => row);
  return start?.compare === '=' ? inOrder.filter((row) => !isOver(row, now())) : inOrder;
}

export const undated = (context: Context, list: ListRecord): EventListItem[] =>
  context.store
    .table('events')
    .where('listId', list.id)
    .filter(isUndated)
    .map((event) => eventRow(context, event));
