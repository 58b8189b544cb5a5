// Days of a repeating event that were changed by themselves.
import { isDeepStrictEqual } from 'node:util';
import { dayId } from '../../../src/core/dates/dayId.ts';
import type { Context } from '../../context.ts';
import { addDays, DAY, dayOf, fromFloating, laterMoment, MINUTE, toFloating } from '../../dates/dates.ts';
import { firstDayOf } from '../../dates/seriesEnds.ts';
import { beginOn } from '../../dates/seriesMove.ts';
import type { EventDetails, EventRecord, EventSeries } from '../../records.ts';
import { definedFields } from '../tasks/input.ts';
import { invitedTo, mayOpen } from './eventAccess.ts';
import { emailsOf, guestsFor, inviteGuests } from './guests.ts';
import { type Dates, datesOn, dayOn } from './occurrences.ts';

type Field = Exclude<keyof EventDetails, 'invitedIds' | 'externalAttendees'>;

/** What goes together is somebody's own as a whole. */
const partOf: Record<Field, string> = {
  name: 'name',
  emoji: 'emoji',
  description: 'description',
  location: 'location',
  folderId: 'place',
  listId: 'place',
  userIds: 'people',
  minutesBefore: 'reminder',
  notifyType: 'reminder',
  background: 'colour',
};
const PARTS = [...Map.groupBy(Object.keys(partOf) as Field[], (field) => partOf[field]).values()];

const DATES = ['originalOccurringOn', 'originalEndingOn', 'originalStartDate', 'originalEndDate'];

const timesOf = ({ startDate, endDate, occurringOn, endingOn }: Dates) =>
  startDate ? [startDate, endDate] : [occurringOn, endingOn ?? occurringOn];

const standsForDay = ({ standsFor }: EventRecord): string => standsFor?.slice(-'yyyy-MM-dd'.length) ?? '';

/** What was typed to change a series. */
interface Typed {
  fields: Partial<EventSeries>;
  /** Where it was typed, if that was a day that had been changed by itself. */
  on?: EventRecord | undefined;
  /** Who takes part there then: that day may have others than the series. */
  people?: { [Field in 'userIds' | 'externalAttendees']: EventRecord[Field] | undefined };
  /** Other times than that day had, and not just another date. */
  isTimeTyped?: boolean;
  /** When that day itself takes place then, if it had been moved away from its series. */
  own?: Dates;
}

const lengthOf = ({
  originalOccurringOn,
  originalEndingOn,
  originalStartDate,
  originalEndDate,
}: EventSeries) =>
  Date.parse(originalEndDate ?? originalEndingOn ?? originalOccurringOn ?? '') -
  Date.parse(originalStartDate ?? originalOccurringOn ?? '');

interface Typing {
  on: EventRecord;
  before: EventSeries;
  fields: Partial<EventSeries>;
  /** The clock of whoever typed. */
  timeZone: string;
}

/**
 * What was typed on such a day. Apps give the first day of the series, moved as that one was. But a time that was typed
 * is meant as such, for the series as for the day itself; and of a day that had been moved away only that day is moved on.
 */
export function typedOn(typing: Typing): Typed {
  const { on, before, fields } = typing;
  const day = dayOn(on, before);
  if (!DATES.some((field) => field in fields) || !day) return { fields, on };
  const isAway = day !== standsForDay(on);
  const isWhole = before.originalStartDate || fields.originalStartDate;
  return { on, ...(isWhole ? wholeDaysTyped : timesTyped)(typing, day, isAway) };
}

type Meant = Omit<Typed, 'on' | 'people'>;

function wholeDaysTyped({ on, before, fields, timeZone }: Typing, day: string, isAway: boolean): Meant {
  const after = { ...before, ...fields };
  const isTimeTyped =
    !before.originalStartDate || !after.originalStartDate || lengthOf(before) !== lengthOf(after);
  if (!isAway) return { fields, isTimeTyped };
  const days = (Date.parse(firstDayOf(after)) - Date.parse(firstDayOf(before))) / DAY;
  const { originalOccurringOn, originalEndingOn, originalStartDate, originalEndDate } = beginOn(after, -days);
  return {
    fields: { ...fields, originalOccurringOn, originalEndingOn, originalStartDate, originalEndDate },
    own: isTimeTyped ? datesOn(after, addDays(day, days)) : daysLater(on, days, timeZone),
  };
}

function timesTyped({ on, before, fields, timeZone }: Typing, day: string, isAway: boolean): Meant {
  const after = { ...before, ...fields };
  const wall = (moment: string | null, clock = timeZone) => toFloating(Date.parse(moment ?? ''), clock);
  const momentOf = (floating: number, clock = timeZone) =>
    new Date(fromFloating(floating, clock)).toISOString();
  const endOf = (series: EventSeries) => wall(series.originalEndingOn ?? series.originalOccurringOn);

  const later = wall(after.originalOccurringOn) - wall(before.originalOccurringOn);
  const isTimeTyped = later % DAY !== 0 || lengthOf(before) !== lengthOf(after);
  const [ownStart, ownEnd] = on.startDate
    ? [Date.parse(on.startDate), Date.parse(on.endDate ?? addDays(on.startDate, 1)) - MINUTE]
    : [wall(on.occurringOn), wall(on.endingOn ?? on.occurringOn)];
  const [start, end] = [ownStart + later, ownEnd + endOf(after) - endOf(before)];
  const typed = { occurringOn: momentOf(start), endingOn: momentOf(end), startDate: null, endDate: null };

  const startThere = wall(typed.occurringOn, before.timeZone);
  const moved = isAway ? 0 : Date.parse(dayOf(startThere)) - Date.parse(day);
  const first = wall(before.originalOccurringOn, before.timeZone) + moved;
  const from = isTimeTyped ? first - (first % DAY) + (startThere % DAY) : first;
  const length = isTimeTyped ? end - start : lengthOf(before);
  return {
    fields: {
      ...fields,
      originalOccurringOn: momentOf(from, before.timeZone),
      originalEndingOn: momentOf(from + length, before.timeZone),
    },
    isTimeTyped,
    ...(isAway && { own: on.startDate && !isTimeTyped ? daysLater(on, later / DAY, timeZone) : typed }),
  };
}

/** The same times some days later. */
function daysLater(
  { startDate, endDate, occurringOn, endingOn }: Dates,
  days: number,
  timeZone: string,
): Dates {
  const later = (moment: string | null) => moment && laterMoment(moment, days, timeZone);
  return {
    occurringOn: later(occurringOn),
    endingOn: later(endingOn),
    startDate: startDate && addDays(startDate, days),
    endDate: endDate && addDays(endDate, days),
  };
}

/** A day that somebody keeps outside the folder of its series follows only as long as they may see the series. */
function follows(context: Context, event: EventRecord, before: EventSeries, series: EventSeries): boolean {
  if (event.folderId && event.folderId === before.folderId) return true;
  const viewer = context.store.table('people').get(event.createdById);
  return viewer !== undefined && mayOpen({ ...context, viewer }, series);
}

interface SeriesChange {
  before: EventSeries;
  series: EventSeries;
  /** Which day one of the series' days has become. */
  follow: (day: string) => string;
  typed: Typed;
}

/**
 * When such a day takes place after its series was changed. It keeps a time of its own, but moves along to another day,
 * unless it had been moved by itself.
 */
function datesAfter(
  event: EventRecord,
  { before, series, follow, typed }: SeriesChange,
  timeZone: string,
): Partial<Dates> {
  const day = standsForDay(event);
  const [then, now] = [datesOn(before, day), datesOn(series, follow(day))];
  const isTypedHere = event.id === typed.on?.id;
  if (isTypedHere && typed.own) return typed.own;
  if (isTypedHere && typed.isTimeTyped) return now;
  if (isDeepStrictEqual(timesOf(event), timesOf(then))) return now;
  if (dayOn(event, before) !== day) return {};
  const dayHere = (dates: Dates) =>
    Date.parse(dates.startDate ?? dayOf(toFloating(Date.parse(dates.occurringOn ?? ''), timeZone)));
  const days = (dayHere(now) - dayHere(then)) / DAY;
  return days ? daysLater(event, days, before.timeZone) : {};
}

/** A change to a whole series reaches such days too, except in what is no longer as the series had it. */
export function followSeries(context: Context, change: SeriesChange): EventRecord[] {
  const { store, viewer } = context;
  const { before, series, follow, typed } = change;
  const colorOf = ({ background, folderId }: EventRecord | EventSeries) =>
    background ?? store.table('folders').get(folderId)?.background ?? null;
  const shown = (event: EventRecord | EventSeries, part: Field[]) =>
    part.map((field) => (field === 'background' ? colorOf(event) : event[field] || null));

  return store
    .table('events')
    .where('seriesId', series.id)
    .filter((event) => follows(context, event, before, series))
    .map((event) => {
      const isTyped = (field: string) => event.id === typed.on?.id && field in typed.fields;
      const followed = PARTS.filter(
        (part) => part.some(isTyped) || isDeepStrictEqual(shown(event, part), shown(before, part)),
      );
      const next: Partial<EventRecord> = Object.fromEntries(
        followed.flatMap((part) => part.map((field) => [field, series[field]])),
      );
      if (isDeepStrictEqual(emailsOf(event), emailsOf(before)))
        next.externalAttendees = guestsFor(emailsOf(series), event.externalAttendees);
      if (typed.people && event.id === typed.on?.id) Object.assign(next, definedFields(typed.people));
      if (event.standsFor) {
        Object.assign(next, datesAfter(event, change, viewer.timeZone));
        next.standsFor = dayId(series, follow(standsForDay(event)));
      }
      next.invitedIds = invitedTo(context, { ...event, ...next }, event);
      return inviteGuests(context, store.table('events').update(event.id, next), event);
    });
}
