// How families say that something repeats: on which days, and where each of them goes when one of them is moved.
import {
  addDays,
  addMonths,
  addYears,
  differenceInCalendarDays,
  differenceInCalendarMonths,
  format,
  getDay,
  setDate,
  startOfMonth,
} from 'date-fns';

type Pick = <T>(options: readonly T[]) => T;

/** The same choices at each run. */
export function picker(seed: number): Pick {
  let state = seed;
  return (options) => {
    state = (state * 48_271) % 2_147_483_647;
    return options[state % options.length] as never;
  };
}

export interface Habit {
  rule: string;
  days: Date[];
  follow: (day: Date, from: Date, to: Date) => Date;
}

const weekday = (day: Date): string => format(day, 'EEEEEE').toUpperCase();
const weekOf = (day: Date): number => Math.ceil(day.getDate() / 7);
const many = (dayOf: (index: number) => Date): Date[] =>
  Array.from({ length: 14 }, (_, index) => dayOf(index));

/** The third Friday of a month. */
function inMonth(month: Date, week: number, like: Date): Date {
  const first = startOfMonth(month);
  return addDays(first, ((getDay(like) - getDay(first) + 7) % 7) + 7 * (week - 1));
}

const moveAll: Habit['follow'] = (day, from, to) => addDays(day, differenceInCalendarDays(to, from));
const months = (day: Date, from: Date, to: Date): Date =>
  addMonths(startOfMonth(day), differenceInCalendarMonths(to, from));

const every = (days: number) => (first: Date) => ({
  days: many((index) => addDays(first, days * index)),
  follow: moveAll,
});

/** Two weekdays, so many days apart. */
const twice = (apart: number) => (first: Date) => ({
  rule: `FREQ=WEEKLY;BYDAY=${weekday(first)},${weekday(addDays(first, apart))}`,
  days: many((index) => addDays(first, 7 * Math.floor(index / 2) + (index % 2) * apart)),
  follow: (day: Date, from: Date, to: Date) => (getDay(day) === getDay(from) ? moveAll(day, from, to) : day),
});

export const habits: readonly ((first: Date) => Habit)[] = [
  (first) => ({ rule: 'FREQ=DAILY', ...every(1)(first) }),
  (first) => ({ rule: 'FREQ=DAILY;INTERVAL=5', ...every(5)(first) }),
  (first) => ({ rule: `FREQ=WEEKLY;BYDAY=${weekday(first)}`, ...every(7)(first) }),
  (first) => ({ rule: `FREQ=WEEKLY;INTERVAL=2;BYDAY=${weekday(first)}`, ...every(14)(first) }),
  twice(2),
  twice(3),
  (first) => ({
    rule: `FREQ=MONTHLY;BYMONTHDAY=${first.getDate()}`,
    days: many((index) => addMonths(first, index)),
    follow: (day, from, to) => setDate(months(day, from, to), to.getDate()),
  }),
  (first) => ({
    rule: `FREQ=MONTHLY;BYDAY=+${weekOf(first)}${weekday(first)}`,
    days: many((index) => inMonth(addMonths(startOfMonth(first), index), weekOf(first), first)),
    follow: (day, from, to) => inMonth(months(day, from, to), weekOf(to), to),
  }),
  (first) => ({
    rule: 'FREQ=YEARLY',
    days: many((index) => addYears(first, index)).slice(0, 8),
    follow: (day, from, to) => addYears(to, day.getFullYear() - from.getFullYear()),
  }),
];
