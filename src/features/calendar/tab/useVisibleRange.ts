import { useReactiveVar } from '@apollo/client/react';
import { type DateRange, getCalendarViewableDatesFromString } from '@/core/dates/calendarViews';
import { reactiveCalendarViewableDateRange } from '@/core/state/reactiveVariables';

/** The midnights that begin the first and the last day on screen. */
export const useVisibleRange = (): DateRange =>
  getCalendarViewableDatesFromString(useReactiveVar(reactiveCalendarViewableDateRange));
