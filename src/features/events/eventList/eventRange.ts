import { addDays, addMonths, endOfMonth, max } from 'date-fns';
import { dateOf } from '@/core/data/namedDays';
import { localDay, startOfLocalDay } from '@/core/dates/floatingTime';

/** What is seen first, so that a long list needn't be waited for. */
export const OPENING_END = 'today+14';
/** How far a list is read by itself. */
export const FIRST_END = 'next_year';

export const rangeQuery = (end: string): string => `start_date:>=last_month end_date:<=${end}`;

/** Asks for what comes next, however far ahead it is. */
export const lookAheadQuery = (end: string): string => `start_date:>=${end} use_start_date:true`;

/** The end of a year after the next event; always further than before. */
export const extendTo = (end: string, nextEvent: Date): string =>
  localDay(endOfMonth(addMonths(max([nextEvent, addDays(startOfLocalDay(dateOf(end)), 1)]), 12)));
