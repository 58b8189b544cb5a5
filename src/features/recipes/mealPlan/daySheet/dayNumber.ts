import { addDays, differenceInCalendarDays } from 'date-fns';

const FIRST_DAY = new Date(2000, 0, 1);

/** Counts the days, for a pager without an end. */
export const dayNumber = (date: Date): number => differenceInCalendarDays(date, FIRST_DAY);

export const dayOfNumber = (number: number): Date => addDays(FIRST_DAY, number);
