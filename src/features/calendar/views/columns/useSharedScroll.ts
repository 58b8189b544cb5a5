import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { addListener, emitEvent } from '@/core/state/eventBus';
import { reactiveInitialScrollPositionDay } from '@/core/state/reactiveVariables';
import { useHoursScroll } from '../../dayGrid/InSight';
import { topOfHour, useOpeningScroll } from './useOpeningScroll';

const EVENT = 'notifyCalendarScrollDay';

/** No platform tells of every scroll when it is over. */
const QUIET_MS = 100;

/** The pages of all days stand at the same hours: those in waiting follow the one in sight. */
export function useSharedScroll(isActive: boolean) {
  const [contentOffset] = useState(() => ({ x: 0, y: reactiveInitialScrollPositionDay() }));
  const { rows, hours } = useHoursScroll(contentOffset.y);
  useLayoutEffect(() => {
    rows.current?.scrollTo({ y: reactiveInitialScrollPositionDay(), animated: false });
  }, [rows]);
  // Other days keep the hours of the one before, whether they are swiped to or chosen.
  const [isOpening] = useState(() => isActive && contentOffset.y === topOfHour(new Date()));
  const { onMove } = useOpeningScroll(
    (animated) => rows.current?.scrollTo({ y: topOfHour(new Date()), animated }),
    { isOpening, isActive },
  );

  const follow = useEffectEvent((y: number) => {
    if (isActive) reactiveInitialScrollPositionDay(y);
    else rows.current?.scrollTo({ y, animated: false });
  });
  useEffect(() => addListener(EVENT, (y) => follow(y)), []);

  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  return {
    rows,
    hours,
    contentOffset,
    onScroll({
      nativeEvent: {
        contentOffset: { y },
      },
    }: NativeSyntheticEvent<NativeScrollEvent>): void {
      onMove(y);
      clearTimeout(timer.current);
      if (isActive) timer.current = setTimeout(() => emitEvent(EVENT, y), QUIET_MS);
    },
  };
}
