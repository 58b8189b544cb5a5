import { addDays, addMonths, endOfMonth, max, startOfMonth, subMonths } from 'date-fns';
import { localDay } from '@/core/dates/floatingTime';

/** How far events are loaded at a time. */
const MONTHS = 12;

export interface EventRange {
  start: Date;
  end: Date;
}

/** What is seen first, so that a long list needn't be waited for. */
export const openingRange = (today: Date): EventRange => ({
  start: startOfMonth(subMonths(today, 1)),
  end: addDays(today, 14),
});

export const firstRange = (today: Date): EventRange => ({
  start: startOfMonth(subMonths(today, 1)),
  end: endOfMonth(addMonths(today, MONTHS)),
});

export const rangeQuery = ({ start, end }: EventRange): string =>
  `start_date:>=${localDay(start)} end_date:<=${localDay(end)}`;

/** Asks for what comes next, however far ahead it is. */
export const lookAheadQuery = ({ end }: EventRange): string =>
  `start_date:>=${localDay(addDays(end, 1))} use_start_date:true`;

/** The range with the next event and a year after it; always further than before. */
export const extendTo = (range: EventRange, nextEvent: Date): EventRange => ({
  start: range.start,
  end: endOfMonth(addMonths(max([nextEvent, addDays(range.end, 1)]), MONTHS)),
});
