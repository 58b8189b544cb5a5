import { reactiveCalendarViewableDateRange } from '@/core/state/reactiveVariables';
import { useNextDay } from '@/core/state/useNextDay';
import { moveCalendarTo } from './moveCalendar';

/** Nobody reads yesterday's plan in the morning: a calendar left open on today goes on with the days. */
export function useNextMorning(): void {
  useNextDay((today, lastDay) => {
    const { startDate = '', endDate = '' } = reactiveCalendarViewableDateRange() ?? {};
    const wasShown = startDate <= lastDay && lastDay <= endDate;
    const isShown = startDate <= today && today <= endDate;
    if (wasShown && !isShown) moveCalendarTo(new Date());
  });
}
