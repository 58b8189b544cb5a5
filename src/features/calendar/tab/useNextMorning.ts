import { makeVar } from '@apollo/client';
import { getViewableDays } from '@/core/dates/calendarViews';
import { startOfLocalDay } from '@/core/dates/floatingTime';
import { reactiveCalendarViewableDateRange } from '@/core/state/reactiveVariables';
import { useReactiveSettings } from '@/core/state/settings';
import { useNextDay } from '@/core/state/useNextDay';
import { moveCalendarTo } from '../moveCalendar';

/** The day on which the calendar last went on by itself, for its views to open anew. */
export const reactiveMorning = makeVar<string | undefined>(undefined);

/**
 * Nobody reads yesterday's plan in the morning: a calendar left open on today goes on with the days, and so does one that
 * was left with a look ahead, once what it shows is over, and one that nobody has opened since the app began.
 */
export function useNextMorning(): void {
  const { calendarView } = useReactiveSettings('calendar');
  useNextDay((today, lastDay) => {
    const left = getViewableDays(startOfLocalDay(lastDay), calendarView);
    const shown = reactiveCalendarViewableDateRange() ?? left;
    const isLeft = shown.startDate === left.startDate && shown.endDate === left.endDate;
    if (!isLeft && shown.endDate >= today) return;
    moveCalendarTo(new Date());
    reactiveMorning(today);
  });
}
