import {
  CALENDAR_LARGE_SURFACE_HEIGHT_BREAKPOINT,
  CALENDAR_WEEK_VIEW_HOUR_HEIGHT_LARGE,
  CALENDAR_WEEK_VIEW_HOUR_HEIGHT_SMALL,
} from '@/core/config/constants';
import { useWindowDimensions } from '@/design/layout/useWindowDimensions';

/** Of four rows of an all-day area. */
export function useWeekViewGridSectionHeight(multiplier = 1): number {
  const isLarge = useWindowDimensions().height >= CALENDAR_LARGE_SURFACE_HEIGHT_BREAKPOINT;
  return (isLarge ? CALENDAR_WEEK_VIEW_HOUR_HEIGHT_LARGE : CALENDAR_WEEK_VIEW_HOUR_HEIGHT_SMALL) * multiplier;
}
