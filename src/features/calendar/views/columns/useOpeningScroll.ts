import { type RefObject, useEffectEvent, useLayoutEffect, useRef } from 'react';
import type { ScrollViewInstance } from 'react-native';
import { USE_EFFECT_TIMEOUT } from '@/core/config/constants';
import { DAY_VIEW_COORDINATES_MAP } from '../../dayGrid/gridSizes';

/** The first scroll that is reported may be the place where the view began. */
const SLACK = 8;

export const topOfHour = (date: Date): number => DAY_VIEW_COORDINATES_MAP[date.getHours()]?.startingY ?? 0;

/**
 * Shows the present hour when a view opens. Soon after it looks again, since a phone may lay out the hours later, unless
 * a finger was faster.
 */
export function useOpeningScroll(
  rows: RefObject<ScrollViewInstance | null>,
  isOpening = true,
  onOpen?: (animated: boolean) => void,
) {
  const firstY = useRef<number>(undefined);
  const isMoved = useRef(false);
  const open = useEffectEvent((animated: boolean) => {
    if (isMoved.current) return;
    rows.current?.scrollTo({ y: topOfHour(new Date()), animated });
    onOpen?.(animated);
  });
  useLayoutEffect(() => {
    if (!isOpening) return undefined;
    open(false);
    const timer = setTimeout(() => open(true), USE_EFFECT_TIMEOUT);
    return () => clearTimeout(timer);
  }, [isOpening]);
  return {
    onMove(y: number): void {
      firstY.current ??= y;
      if (Math.abs(y - firstY.current) > SLACK) isMoved.current = true;
    },
  };
}
