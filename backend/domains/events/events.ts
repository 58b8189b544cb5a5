import { randomUUID } from 'node:crypto';
import { dayId } from '../../../src/core/dates/dayId.ts';
import { memberIdsOf } from '../../access.ts';
import { noteActivity } from '../../activity.ts';
import type { Context } from '../../context.ts';
import { readRule, recurrenceOf } from '../../dates/recurrence.ts';
import { changeSeries } from '../../dates/seriesChange.ts';
import { firstDayOf } from '../../dates/seriesEnds.ts';
import { calledOff, notThere } from '../../notThere.ts';
import type { EventRecord, EventSeries } from '../../records.ts';
import type { Store } from '../../storage/store.ts';
import type {
  ActivityActionTypeEnum,
  DailyPlanItemInput,
  UserFamilyDutyInput,
} from '../../types.generated.ts';
import { checkDays } from '../tasks/input.ts';
import { toolChanged } from '../tools/tools.ts';
import { type AnyEvent, isOwn, mayOpen } from './eventAccess.ts';
import { emailsOf, guestsFor, inviteGuests } from './guests.ts';
import { begin, datesOf, endAlong, fieldsOf, peopleOf, seriesDatesOf } from './input.ts';
import { dayNamed, dayOn, dayStartingAt, findOccurrence, isOccurrenceId } from './occurrences.ts';
import { followSeries, typedOn } from './ownDays.ts';

function open<E extends AnyEvent>(context: Context, event: E | undefined): E {
  if (!event) throw notThere();
  if (!mayOpen(context, event)) throw new Error('You do not have access to this event.');
  return event;
}

export const openEvent = (context: Context, id: string): EventRecord =>
  open(context, findOccurrence(context.store, id));

export const openSeries = (context: Context, id: string): EventSeries =>
  open(context, context.store.table('eventSeries').get(id));

export function changeable<E extends AnyEvent>(context: Context, event: E): E {
  // What comes from an outside calendar would come back from there as it was.
  if (event.calendarId) throw new Error('This event can only be changed in the calendar that it comes from.');
  if (!isOwn(context, event)) throw new Error('Only members of its folder can change this event.');
  return event;
}

export function announce(context: Context, ...events: AnyEvent[]): void {
  const { store } = context;
  for (const listId of new Set(events.map((event) => event.listId)))
    if (store.table('lists').get(listId)) toolChanged(context, listId!);
  for (const folderId of new Set(events.filter(({ listId }) => !listId).map((event) => event.folderId)))
    if (folderId) context.changed({ what: 'folder', folderId });
  const guests = events.flatMap(({ folderId, userIds }) => {
    const members = folderId ? memberIdsOf(context, folderId) : [];
    return userIds.filter((id) => id !== context.viewer.id && !members.includes(id));
  });
  for (const personId of new Set(guests)) context.changed({ what: 'calendars', personId });
}

function tell(context: Context, actionType: ActivityActionTypeEnum, event: AnyEvent): void {
  const { id: itemId, listId, folderId, name: itemName } = event;
  if (folderId) noteActivity(context, { actionType, itemType: 'event', itemId, listId, folderId, itemName });
}

/** A repeating event that it is made from goes on as this one. */
export function createEvent(context: Context, input: DailyPlanItemInput, origin?: EventSeries): EventRecord {
  const { store } = context;
  if (origin) changeable(context, origin);
  const series = input.userFamilyDutyId ? openSeries(context, input.userFamilyDutyId) : undefined;
  if (series && input.exdateInstanceStart) return editDay(context, series, input);
  const dates = {
    occurringOn: null,
    endingOn: null,
    startDate: null,
    endDate: null,
    ...datesOf(context, input),
  };
  const made: EventRecord = {
    ...begin(context, origin),
    ...fieldsOf(context, input, origin, origin ?? series),
    ...dates,
    seriesId: series?.id ?? null,
    standsFor: null,
  };
  const day = series && dayOn(made, series);
  const stored = store.table('events').put({ ...made, standsFor: series && day ? dayId(series, day) : null });
  if (origin) endSeries(store, origin.id);
  const event = inviteGuests(context, stored, origin);
  tell(context, origin ? 'updated' : 'created', event);
  announce(context, event, ...(origin ? [origin] : []));
  return event;
}

/** Changes one day of a series by itself. What isn't given is as the series has it, or as somebody has left that day. */
function editDay(context: Context, series: EventSeries, input: DailyPlanItemInput): EventRecord {
  const { userFamilyDutyId, exdateInstanceStart, ...change } = input;
  const id = dayStartingAt(series, exdateInstanceStart ?? '');
  if (!findOccurrence(context.store, id)) throw calledOff();
  return editEvent(context, id, change);
}

/** A day of a series that is changed by itself goes on as an event of its own. */
function leaveSeries(context: Context, occurrence: EventRecord): EventRecord {
  const { seriesId, folderId } = occurrence;
  exclude(context, openSeries(context, seriesId ?? ''), startOf(occurrence));
  const guests = guestsFor(emailsOf(occurrence), []);
  // Outside a folder it goes on belonging to whoever made the series.
  const createdById = folderId ? context.viewer.id : occurrence.createdById;
  const own = { ...occurrence, id: randomUUID(), createdById };
  return context.store.table('events').put({ ...own, externalAttendees: guests });
}

const isStored = ({ store }: Context, event: EventRecord): boolean =>
  store.table('events').get(event.id) === event;

export function editEvent(context: Context, id: string, input: DailyPlanItemInput): EventRecord {
  const found = changeable(context, openEvent(context, id));
  const isOwnDay = isStored(context, found);
  const before = isOwnDay ? found : leaveSeries(context, found);
  const dates = endAlong(context, datesOf(context, input), startOf(before));
  const change = { ...fieldsOf(context, input, before), ...dates };
  const stored = context.store.table('events').update(before.id, change);
  // The guests of a series are invited anew to what has left it.
  const event = inviteGuests(context, stored, isOwnDay ? before : { ...before, externalAttendees: [] });
  tell(context, 'updated', event);
  announce(context, before, event);
  return event;
}

export function destroyEvent(context: Context, id: string): void {
  const { store } = context;
  // The series may have been ended just before, and the day with it.
  if (isOccurrenceId(id) && !findOccurrence(store, id)) return;
  const event = changeable(context, openEvent(context, id));
  if (isStored(context, event)) store.table('events').delete(event.id);
  else exclude(context, openSeries(context, event.seriesId ?? ''), startOf(event));
  tell(context, 'deleted', event);
  announce(context, event);
}

export function createSeries(context: Context, input: UserFamilyDutyInput): EventSeries {
  const { store } = context;
  const originId = input.createdFromDailyPlanItemId;
  const origin = originId ? changeable(context, openEvent(context, originId)) : undefined;
  const series: EventSeries = {
    // A day of another series has no record to take over.
    ...begin(context, store.table('events').get(originId)),
    originalOccurringOn: context.now().toISOString(),
    originalEndingOn: null,
    originalStartDate: null,
    originalEndDate: null,
    exdates: [],
    ...fieldsOf(context, input, origin),
    rrule: readRule(input.rrule),
    timeZone: context.viewer.timeZone,
    ...seriesDatesOf(context, input),
  };
  checkDays(series);
  store.table('eventSeries').put(series);
  // The event that begins to repeat lives on as the series.
  if (origin) store.table('events').delete(origin.id);
  const invited = inviteGuests(context, series, origin);
  tell(context, origin ? 'updated' : 'created', series);
  announce(context, series, ...(origin ? [origin] : []));
  return invited;
}

export function editSeries(context: Context, id: string, input: UserFamilyDutyInput): EventSeries {
  const { store, viewer } = context;
  const before = changeable(context, openSeries(context, id));
  const openedId = input.createdFromDailyPlanItemId;
  const ownDay = store.table('events').get(openedId);
  const own = ownDay?.seriesId === id ? ownDay : undefined;
  const fields = { ...fieldsOf(context, input, before), ...seriesDatesOf(context, input, before) };
  const typed = own
    ? {
        ...typedOn({ on: own, before, fields, timeZone: viewer.timeZone }),
        people: peopleOf(context, input, own),
      }
    : { fields };
  const move = changeSeries(before, typed.fields, {
    viewer,
    first: own ? null : before.originalOccurringOn,
    day: (own ? dayOn(own, before) : dayNamed(before, openedId)) ?? firstDayOf(before),
  });
  checkDays(move.series);
  const series = inviteGuests(context, store.table('eventSeries').put(move.series), before);
  const ownDays = followSeries(context, { before, series, follow: move.follow, typed });
  tell(context, 'updated', series);
  announce(context, before, series, ...ownDays);
  return series;
}

export function destroySeries(context: Context, id: string): void {
  const series = changeable(context, openSeries(context, id));
  endSeries(context.store, id);
  tell(context, 'deleted', series);
  announce(context, series);
}

/** Deletes a series; events that have left it stay. */
export function endSeries(store: Store, id: string): void {
  const events = store.table('events');
  for (const event of events.where('seriesId', id)) events.update(event.id, { seriesId: null });
  store.table('eventSeries').delete(id);
}

const startOf = ({ startDate, occurringOn }: EventRecord): string => startDate ?? occurringOn ?? '';

/** Calls off one day of a series, with what somebody has made of it. */
export function excludeDay(context: Context, series: EventSeries, start: string): EventSeries {
  const day = findOccurrence(context.store, dayStartingAt(series, start));
  if (day && isStored(context, day)) destroyEvent(context, day.id);
  return exclude(context, series, start);
}

function exclude(context: Context, series: EventSeries, start: string): EventSeries {
  changeable(context, series);
  const exclusion = recurrenceOf(series, series.timeZone).exclusion(start);
  const exdates = [...new Set([...series.exdates, exclusion])];
  const changed = context.store.table('eventSeries').update(series.id, { exdates });
  announce(context, changed);
  return changed;
}
