import { useEffect, useEffectEvent, useRef } from 'react';
import { reactiveCalendarViewableDateRange } from '@/core/state/reactiveVariables';
import { useToday } from '@/core/state/useToday';
import { moveCalendarTo } from './moveCalendar';

/** Nobody reads yesterday's plan in the morning: a calendar left open on today goes on with the days. */
export function useNextMorning(): void {
  const today = useToday();
  const lastDay = useRef(today);
  const goOn = useEffectEvent(() => {
    const { startDate = '', endDate = '' } = reactiveCalendarViewableDateRange() ?? {};
    const wasShown = startDate <= lastDay.current && lastDay.current <= endDate;
    const isShown = startDate <= today && today <= endDate;
    if (wasShown && !isShown) moveCalendarTo(new Date());
    lastDay.current = today;
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new day is what it waits for
  useEffect(() => goOn(), [today]);
}
