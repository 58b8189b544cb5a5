import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { USE_EFFECT_TIMEOUT } from '@/core/config/constants';
import { atEachHour } from '@/core/state/atEachStart';
import { reactiveCalendarItemBottomSheetHeight } from '@/core/state/reactiveVariables';
import { DAY_VIEW_COORDINATES_MAP } from '../../dayGrid/gridSizes';

/** The first scroll that is reported may be the place where the view began. */
const SLACK = 8;

/** Whoever has looked at other hours is left there for so long. */
const LOOK_MS = 10 * 60_000;

export const topOfHour = (date: Date): number => DAY_VIEW_COORDINATES_MAP[date.getHours()]?.startingY ?? 0;

interface Opening {
  isOpening?: boolean;
  /** When it looks again. */
  delay?: number;
  /** Whether it goes on with the hours. */
  isActive?: boolean;
}

/**
 * Scrolls to the present when a view comes into sight. Soon after it looks again, since a phone may lay out the hours later, unless
 * a finger was faster. A view that is left open, as on a kitchen's wall, goes on with the hours.
 */
export function useOpeningScroll(
  scroll: (animated: boolean) => void,
  { isOpening = true, delay = USE_EFFECT_TIMEOUT, isActive = true }: Opening = {},
) {
  const first = useRef<number>(undefined);
  const movedAt = useRef<number>(undefined);
  const open = useEffectEvent((animated: boolean) => {
    if (movedAt.current === undefined) scroll(animated);
  });
  // Nothing scrolls beneath another screen.
  const isFocused = useIsFocused();
  const isInSight = isFocused && isOpening;
  useLayoutEffect(() => {
    if (!isInSight) return undefined;
    open(false);
    const timer = setTimeout(() => open(true), delay);
    const end = () => clearTimeout(timer);
    // From then on, what was tapped is brought into sight above its details.
    const forget = reactiveCalendarItemBottomSheetHeight.onNextChange(end);
    return () => {
      end();
      forget();
    };
  }, [isInSight, delay]);

  const shownHour = useRef(new Date().getHours());
  const goOn = useEffectEvent(() => {
    const hour = new Date().getHours();
    if (!isActive || hour === shownHour.current || Date.now() - (movedAt.current ?? 0) < LOOK_MS) return;
    shownHour.current = hour;
    scroll(true);
  });
  useEffect(() => {
    if (!isFocused) return undefined;
    goOn();
    return atEachHour(() => goOn());
  }, [isFocused]);

  return {
    onMove(offset: number): void {
      first.current ??= offset;
      if (Math.abs(offset - first.current) > SLACK) movedAt.current = Date.now();
    },
  };
}
