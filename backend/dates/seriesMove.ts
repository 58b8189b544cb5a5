// What becomes of each day of a series when one of them was moved, and all are to follow.
import { turnRule, WEEKDAYS } from '../../src/core/dates/moveRule.ts';
import { addDays, DAY, dayOf, laterMoment } from './dates.ts';
import { type Occurrence, recurrenceOf } from './recurrence.ts';
import type { Series } from './ruleDays.ts';
import { daysOf, exchangeDay, firstDayOf, partOf, roundOf, withLastDay, withoutEnd } from './seriesEnds.ts';

/** Days are counted from the beginning of 1970, which was a Thursday; Monday is 0. */
const numberOf = (day: string): number => Date.parse(day) / DAY;
const dayNumbered = (number: number): string => dayOf(number * DAY);
const weekdayOf = (number: number): number => (number + 3) % 7;
/** By how many days to the nearest day of a weekday that is so many days ahead. */
const toNearest = (days: number): number => ((((days + 3) % 7) + 7) % 7) - 3;

export interface DatedSeries extends Series {
  originalEndingOn?: string | null;
  originalEndDate: string | null;
}

function read(series: Series) {
  const first = numberOf(firstDayOf(series));
  const frequency = partOf(series.rrule, 'FREQ');
  const days = partOf(series.rrule, 'BYDAY')
    ?.split(',')
    .map((day) => WEEKDAYS.indexOf(day));
  return {
    first,
    frequency,
    weekdays: days ?? (frequency === 'WEEKLY' ? [weekdayOf(first)] : []),
  };
}

/** The days of a rule from a day on, without its end. */
const daysFrom = (day: number, rrule: string | null) =>
  recurrenceOf(
    { originalOccurringOn: null, originalStartDate: dayNumbered(day), rrule, timeZone: 'UTC', exdates: [] },
    'UTC',
  );

function nearest(days: Occurrence[], wanted: number): number {
  const distance = ({ floating }: Occurrence) => Math.abs(floating / DAY - wanted);
  const [found] = days.sort((one, other) => distance(one) - distance(other));
  return found ? found.floating / DAY : wanted;
}

const monthOf = (day: number): number => {
  const date = new Date(day * DAY);
  return 12 * date.getUTCFullYear() + date.getUTCMonth();
};
const startOfMonth = (month: number): number => Date.UTC(Math.floor(month / 12), month % 12) / DAY;

/** Each month's day goes as many months on as the one that was moved, and takes the place that the rule has there. */
function moveInMonths({ rrule }: Series, first: number, moved: number, opened: number): Move {
  const months = monthOf(opened + moved) - monthOf(opened);
  const endless = withoutEnd(rrule);
  const every = daysFrom(0, endless.replace(/INTERVAL=\d+/i, 'INTERVAL=1'));
  const begin = startOfMonth(monthOf(first) + months);
  return {
    first: nearest([daysFrom(begin, endless).next(begin * DAY) ?? []].flat(), first + moved),
    follow: (day) => {
      const [from, to] = [0, 1].map((next) => startOfMonth(monthOf(day) + months + next) * DAY) as [
        number,
        number,
      ];
      return nearest(every.between(from, to - 1), day + moved);
    },
  };
}

/** What has no other day than its first takes place on the nearest one. */
function moveToNearest({ rrule }: Series, first: number, moved: number): Move {
  const days = daysFrom(first + moved, withoutEnd(rrule));
  const follow = (day: number) => {
    const wanted = (day + moved) * DAY;
    return nearest([days.latest(wanted) ?? [], days.next(wanted) ?? []].flat(), day + moved);
  };
  return { first: follow(first), follow };
}

const isCountedInMonths = ({ rrule }: Series): boolean => /FREQ=(MONTHLY|YEARLY)/i.test(rrule ?? '');

interface Move {
  /** By how many days, where only one of several weekdays was moved. */
  exchanged?: number;
  /** Of the days that are left, the first one may be another than the one that was moved. */
  first: number;
  follow: (day: number) => number;
}

/** All days move as far as the opened one was moved; of several weekdays only the one that was exchanged. */
function readMove(before: Series, after: Series, opened: number): Move {
  const [was, is] = [read(before), read(after)];
  const moved = is.first - was.first;
  const stay: Move = { first: is.first, follow: (day) => day };
  if (was.frequency !== is.frequency || (moved === 0 && before.rrule === after.rrule)) return stay;
  if (isCountedInMonths(after)) {
    const isByDay = is.frequency === 'MONTHLY' && /BY(MONTH)?DAY=/i.test(after.rrule ?? '');
    const move = isByDay
      ? moveInMonths(after, was.first, moved, opened)
      : moveToNearest(after, was.first, moved);
    return moved ? move : { ...move, first: is.first };
  }
  const moveAll = { first: is.first, follow: (day: number) => day + moved };
  const areMoved = was.weekdays.every((day) => is.weekdays.includes((((day + moved) % 7) + 7) % 7));
  if (areMoved && was.weekdays.length === is.weekdays.length) return moveAll;
  const left = was.weekdays.filter((day) => !is.weekdays.includes(day));
  const taken = is.weekdays.filter((day) => !was.weekdays.includes(day));
  if (left.length === 1 && taken.length <= 1) {
    // One that joins another weekday leaves its own days where they are.
    const days = taken.length ? moved + toNearest(taken[0]! - left[0]! - moved) : 0;
    const follow = (day: number) => (weekdayOf(day) === left[0] ? day + days : day);
    if (!moved) return { first: is.first, follow };
    const endless = { ...before, rrule: withoutEnd(before.rrule) };
    const firstOnes = daysOf(endless, dayNumbered(was.first + roundOf(before.rrule) - 1));
    const [first = is.first] = firstOnes
      .map((day) => follow(numberOf(day)))
      .sort((one, other) => one - other);
    return { first, follow, ...(taken.length && { exchanged: days }) };
  }
  return left.length + taken.length === 0 ? moveAll : stay;
}

/** The same series, so many days later. */
export function beginOn<S extends DatedSeries>(series: S, days: number): S {
  const { originalOccurringOn, originalEndingOn, originalStartDate, originalEndDate, timeZone } = series;
  const moveMoment = (moment: string) => laterMoment(moment, days, timeZone);
  return {
    ...series,
    originalOccurringOn: originalOccurringOn && moveMoment(originalOccurringOn),
    ...(originalEndingOn && { originalEndingOn: moveMoment(originalEndingOn) }),
    originalStartDate: originalStartDate && addDays(originalStartDate, days),
    originalEndDate: originalEndDate && addDays(originalEndDate, days),
  };
}

/** A series all of whose days are so many days later. */
function turnAll<S extends DatedSeries>(series: S, days: number, opened: string): S {
  const rrule = series.rrule && turnRule(series.rrule, opened, addDays(opened, days));
  const turned = beginOn({ ...series, rrule }, days);
  const { daysLeftOut } = recurrenceOf(series, series.timeZone);
  const now = recurrenceOf({ ...turned }, series.timeZone);
  return { ...turned, exdates: daysLeftOut.map((day) => now.exclusionOn(addDays(day, days))) };
}

/**
 * A series that was changed, where `after` begins as many days later as the opened day was moved. Its days that were
 * called off stay so. Another time of day abroad may have turned all days by one before that.
 */
export function moveSeries<S extends DatedSeries>(
  before: S,
  after: S,
  opened: string,
  turned = 0,
): { series: S; follow: (day: string) => string } {
  const isOnlyTurned = addDays(firstDayOf(before), turned) === firstDayOf(after);
  if (turned && (isOnlyTurned || !isCountedInMonths(before))) {
    const { series, follow } = moveSeries(turnAll(before, turned, opened), after, addDays(opened, turned));
    return { series, follow: (day) => follow(addDays(day, turned)) };
  }
  const { first, follow, exchanged } = readMove(before, after, numberOf(opened));
  const series = beginOn(after, first - numberOf(firstDayOf(after)));
  const followDay = (day: string) => dayNumbered(follow(numberOf(day)));
  let leftOut: string[] = [];
  if (exchanged) ({ rrule: series.rrule, leftOut } = exchangeDay(before, series, followDay, exchanged));
  else if (first !== numberOf(firstDayOf(before))) series.rrule = withLastDay(before, series, followDay);
  const now = recurrenceOf({ ...series }, series.timeZone);
  const { daysLeftOut } = recurrenceOf(before, before.timeZone);
  series.exdates = [...daysLeftOut.map(followDay), ...leftOut].map((day) => now.exclusionOn(day));
  return { series, follow: followDay };
}
