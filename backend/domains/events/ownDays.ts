// Days of a repeating event that were changed by themselves.
import { isDeepStrictEqual } from 'node:util';
import type { Context } from '../../context.ts';
import { dayOf, toFloating } from '../../dates/dates.ts';
import type { EventRecord, EventSeries } from '../../records.ts';
import { invitedTo, mayOpen } from './eventAccess.ts';
import { guestsFor, inviteGuests } from './guests.ts';
import { type Dates, datesOn } from './occurrences.ts';

/** What goes together is somebody's own as a whole. */
const PARTS = [
  ['name'],
  ['emoji'],
  ['description'],
  ['location'],
  ['folderId', 'listId'],
  ['userIds'],
  ['minutesBefore', 'notifyType'],
  ['background'],
] as const;

const timesOf = ({ startDate, endDate, occurringOn, endingOn }: Dates) =>
  startDate ? [startDate, endDate] : [occurringOn, endingOn ?? occurringOn];

const emailsOf = ({ externalAttendees }: EventRecord | EventSeries) =>
  externalAttendees.map(({ email }) => email);

/** A day that somebody keeps outside the folder of its series follows only as long as they may see the series. */
function follows(context: Context, event: EventRecord, before: EventSeries, series: EventSeries): boolean {
  if (event.folderId && event.folderId === before.folderId) return true;
  const viewer = context.store.table('people').get(event.createdById);
  return viewer !== undefined && mayOpen({ ...context, viewer }, series);
}

/** A change to a whole series reaches such days too, except in what is no longer as the series had it. */
export function followSeries(context: Context, before: EventSeries, series: EventSeries): EventRecord[] {
  const { store } = context;
  const colorOf = ({ background, folderId }: EventRecord | EventSeries) =>
    background ?? store.table('folders').get(folderId)?.background ?? null;
  const shown = (event: EventRecord | EventSeries, part: (typeof PARTS)[number]) =>
    part.map((field) => (field === 'background' ? colorOf(event) : event[field] || null));

  return store
    .table('events')
    .where('seriesId', series.id)
    .filter((event) => follows(context, event, before, series))
    .map((event) => {
      const followed = PARTS.filter((part) => isDeepStrictEqual(shown(event, part), shown(before, part)));
      const change: Partial<EventRecord> = Object.fromEntries(
        followed.flatMap((part) => part.map((field) => [field, series[field]])),
      );
      if (isDeepStrictEqual(emailsOf(event), emailsOf(before)))
        change.externalAttendees = guestsFor(emailsOf(series), event.externalAttendees);
      const { startDate, occurringOn } = event;
      const dayIn = (timeZone: string) =>
        startDate ?? dayOf(toFloating(Date.parse(occurringOn ?? ''), timeZone));
      if (
        (startDate || occurringOn) &&
        isDeepStrictEqual(timesOf(event), timesOf(datesOn(before, dayIn(before.timeZone))))
      )
        Object.assign(change, datesOn(series, dayIn(series.timeZone)));
      change.invitedIds = invitedTo(context, { ...event, ...change }, event);
      return inviteGuests(context, store.table('events').update(event.id, change), event);
    });
}
