import { type RefObject, useEffect, useEffectEvent, useRef } from 'react';
import type { ScrollViewInstance } from 'react-native';
import { USE_EFFECT_TIMEOUT } from '@/core/config/constants';
import { DAY_VIEW_COORDINATES_MAP } from '../../dayGrid/gridSizes';

/** The first scroll that is reported may be the place where the view began. */
const SLACK = 8;

export const topOfHour = (date: Date): number => DAY_VIEW_COORDINATES_MAP[date.getHours()]?.startingY ?? 0;

/**
 * Brings the present hour into sight, soon after a view has opened and whenever its name changes, unless a finger was
 * faster.
 */
export function useOpeningScroll(
  rows: RefObject<ScrollViewInstance | null>,
  view: string | undefined,
  onOpen?: () => void,
) {
  const firstY = useRef<number>(undefined);
  const isMoved = useRef(false);
  const open = useEffectEvent(() => {
    if (isMoved.current) return;
    rows.current?.scrollTo({ y: topOfHour(new Date()), animated: true });
    onOpen?.();
  });
  useEffect(() => {
    if (!view) return undefined;
    isMoved.current = false;
    firstY.current = undefined;
    const timer = setTimeout(() => open(), USE_EFFECT_TIMEOUT);
    return () => clearTimeout(timer);
  }, [view]);
  return {
    onMove(y: number): void {
      firstY.current ??= y;
      if (Math.abs(y - firstY.current) > SLACK) isMoved.current = true;
    },
  };
}
