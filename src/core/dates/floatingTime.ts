// Three kinds of time never mix: instants, days of the device's calendar ("2024-05-08"), and floating times, which
// hold a wall-clock time as if it were UTC (09:00 on the wall is 09:00Z). Series are expanded in floating time.
import { format } from 'date-fns';
import { dateDisplayFormat } from './dateDisplayFormat';

export const MINUTE = 60_000;
export const DAY = 24 * 60 * MINUTE;

export type DateLike = Date | string | number;

/** UTC minus local time, in minutes, as the device has it at that instant. */
export const zoneOffset = (instant: DateLike): number => new Date(instant).getTimezoneOffset();

/** The midnight that begins a day on the device. */
export const startOfLocalDay = (day: string): Date => new Date(`${day.slice(0, 10)}T00:00:00`);

/** A bare day begins at its midnight here. */
export const momentNamedBy = (text: string): Date =>
  text.length === 10 ? startOfLocalDay(text) : new Date(text);

export const localDay = (instant: DateLike): string => format(new Date(instant), dateDisplayFormat.numeric);

/** Midnight of a day in floating time. */
export const floatingDay = (day: string): Date => new Date(`${day.slice(0, 10)}T00:00:00Z`);

/** Whether a text names a day that exists and can be shown: "2027-02-31" doesn't, nor does one of long ago. */
export function isDayOfCalendar(text: string): boolean {
  const day = /^(19|20|21)\d\d-\d\d-\d\d$/.test(text) ? floatingDay(text).getTime() : Number.NaN;
  return !Number.isNaN(day) && new Date(day).toISOString().startsWith(text);
}

export const addMinutes = (date: Date, minutes: number): Date => new Date(date.getTime() + minutes * MINUTE);

/**
 * The day that a text names. Exactly midnight in UTC is how a day is written down; any other moment counts for the
 * day on which it falls here.
 */
export const dayNamedBy = (text: string): string =>
  /^\d{4}-\d\d-\d\d(T00:00:00(\.0+)?(Z|\+00:00)?)?$/.test(text) ? text.slice(0, 10) : localDay(text);

/**
 * When the wall clock here shows a floating time. One that is skipped as the clocks change goes by the offset before;
 * of one that comes twice, the first counts.
 */
const instantOf = (floating: Date): Date =>
  new Date(
    floating.getUTCFullYear(),
    floating.getUTCMonth(),
    floating.getUTCDate(),
    floating.getUTCHours(),
    floating.getUTCMinutes(),
    floating.getUTCSeconds(),
  );

/** Gives an occurrence the wall-clock time that its series had at first, whose offset is given. */
export function utcToTimeZoneOffset(date: Date, offset?: number): Date {
  return offset === undefined ? date : instantOf(addMinutes(date, -offset));
}

interface SeriesStart {
  originalOccurringOn?: string | null;
  originalStartDate?: string | null;
}

/** The zone offset that a series had at its first occurrence. */
export const seriesOffset = ({ originalOccurringOn, originalStartDate }: SeriesStart): number =>
  zoneOffset(originalStartDate ? startOfLocalDay(originalStartDate) : (originalOccurringOn ?? Number.NaN));
