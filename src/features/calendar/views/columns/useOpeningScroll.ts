import { type RefObject, useEffect, useEffectEvent, useRef } from 'react';
import type { ScrollViewInstance } from 'react-native';
import { USE_EFFECT_TIMEOUT } from '@/core/config/constants';
import { DAY_VIEW_COORDINATES_MAP } from '../../dayGrid/gridSizes';

export const topOfHour = (date: Date): number => DAY_VIEW_COORDINATES_MAP[date.getHours()]?.startingY ?? 0;

/**
 * Brings the hour that it is into sight, soon after a view has opened and whenever `view` changes, unless a finger
 * was faster.
 */
export function useOpeningScroll(
  rows: RefObject<ScrollViewInstance | null>,
  view: string,
  onOpen?: () => void,
) {
  const isMoved = useRef(false);
  const open = useEffectEvent(() => {
    if (isMoved.current) return;
    rows.current?.scrollTo({ y: topOfHour(new Date()), animated: true });
    onOpen?.();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another view opens anew
  useEffect(() => {
    isMoved.current = false;
    const timer = setTimeout(() => open(), USE_EFFECT_TIMEOUT);
    return () => clearTimeout(timer);
  }, [view]);
  return {
    onMove: () => {
      isMoved.current = true;
    },
  };
}
