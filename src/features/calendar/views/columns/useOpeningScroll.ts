import { useIsFocused } from '@react-navigation/native';
import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import { USE_EFFECT_TIMEOUT } from '@/core/config/constants';
import { DAY_VIEW_COORDINATES_MAP } from '../../dayGrid/gridSizes';

/** The first scroll that is reported may be the place where the view began. */
const SLACK = 8;

export const topOfHour = (date: Date): number => DAY_VIEW_COORDINATES_MAP[date.getHours()]?.startingY ?? 0;

interface Opening {
  isOpening?: boolean;
  /** When it looks again. */
  delay?: number;
}

/**
 * Scrolls to the present when a view comes into sight. Soon after it looks again, since a phone may lay out the hours later, unless
 * a finger was faster.
 */
export function useOpeningScroll(
  scroll: (animated: boolean) => void,
  { isOpening = true, delay = USE_EFFECT_TIMEOUT }: Opening = {},
) {
  const first = useRef<number>(undefined);
  const isMoved = useRef(false);
  const open = useEffectEvent((animated: boolean) => {
    if (!isMoved.current) scroll(animated);
  });
  // Nothing scrolls beneath another screen.
  const isInSight = useIsFocused() && isOpening;
  useLayoutEffect(() => {
    if (!isInSight) return undefined;
    open(false);
    const timer = setTimeout(() => open(true), delay);
    return () => clearTimeout(timer);
  }, [isInSight, delay]);
  return {
    onMove(offset: number): void {
      first.current ??= offset;
      if (Math.abs(offset - first.current) > SLACK) isMoved.current = true;
    },
  };
}
