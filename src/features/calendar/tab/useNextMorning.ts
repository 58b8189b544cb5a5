import { useState } from 'react';
import { getViewableDays } from '@/core/dates/calendarViews';
import { startOfLocalDay } from '@/core/dates/floatingTime';
import { reactiveCalendarViewableDateRange } from '@/core/state/reactiveVariables';
import { useNextDay } from '@/core/state/useNextDay';
import { moveCalendarTo } from './moveCalendar';

/**
 * Nobody reads yesterday's plan in the morning: a calendar left open on today goes on with the days. It gives the day on
 * which it last did, for the views to open anew.
 */
export function useNextMorning(calendarView: string): string | undefined {
  const [morning, setMorning] = useState<string>();
  useNextDay((today, lastDay) => {
    const left = getViewableDays(startOfLocalDay(lastDay), calendarView);
    const shown = reactiveCalendarViewableDateRange();
    if (shown?.startDate !== left.startDate || shown.endDate !== left.endDate) return;
    moveCalendarTo(new Date());
    setMorning(today);
  });
  return morning;
}
