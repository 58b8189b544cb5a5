import { type RefObject, useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';
import type { ScrollViewInstance } from 'react-native';
import { addListener, emitEvent } from '@/core/state/eventBus';
import { reactiveInitialScrollPositionDay } from '@/core/state/reactiveVariables';

const EVENT = 'notifyCalendarScrollDay';

/** No platform tells of every scroll when it is over. */
const QUIET_MS = 100;

/** The pages of all days stand at the same hours: those in waiting follow the one in sight. */
export function useSharedScroll(rows: RefObject<ScrollViewInstance | null>, isActive: boolean) {
  useLayoutEffect(() => {
    rows.current?.scrollTo({ y: reactiveInitialScrollPositionDay(), animated: false });
  }, [rows]);

  const follow = useEffectEvent((y: number) => {
    if (isActive) reactiveInitialScrollPositionDay(y);
    else rows.current?.scrollTo({ y, animated: false });
  });
  useEffect(() => addListener<number>(EVENT, (y) => follow(y)), []);

  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  return {
    onScrolled(y: number): void {
      clearTimeout(timer.current);
      if (isActive) timer.current = setTimeout(() => emitEvent(EVENT, y), QUIET_MS);
    },
  };
}
