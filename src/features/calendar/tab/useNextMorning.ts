import { useState } from 'react';
import { getViewableDays } from '@/core/dates/calendarViews';
import { startOfLocalDay } from '@/core/dates/floatingTime';
import { reactiveCalendarViewableDateRange } from '@/core/state/reactiveVariables';
import { useNextDay } from '@/core/state/useNextDay';
import { moveCalendarTo } from '../moveCalendar';

/**
 * Nobody reads yesterday's plan in the morning: a calendar left open on today goes on with the days, and so does one that
 * was left with a look ahead, once what it shows is over. It gives the day on which it last did, for the views to open
 * anew.
 */
export function useNextMorning(calendarView: string): string | undefined {
  const [morning, setMorning] = useState<string>();
  useNextDay((today, lastDay) => {
    const left = getViewableDays(startOfLocalDay(lastDay), calendarView);
    const shown = reactiveCalendarViewableDateRange();
    if (!shown) return;
    const isLeft = shown.startDate === left.startDate && shown.endDate === left.endDate;
    if (!isLeft && shown.endDate >= today) return;
    moveCalendarTo(new Date());
    setMorning(today);
  });
  return morning;
}
