import { useEffect, useEffectEvent, useRef } from 'react';
import { useToday } from './useToday';

/** Lets a screen that is left open go on with the days, both as "yyyy-MM-dd". */
export function useNextDay(goOn: (today: string, lastDay: string) => void): void {
  const today = useToday();
  const lastDay = useRef(today);
  const tell = useEffectEvent(goOn);
  useEffect(() => {
    if (lastDay.current !== today) tell(today, lastDay.current);
    lastDay.current = today;
  }, [today]);
}
