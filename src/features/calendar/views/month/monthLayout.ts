import type { LayoutRectangle } from 'react-native';
import { getWeekKeysFromViewDate } from '@/core/dates/calendarLabels';
import { MONTH_CALENDAR_ITEM_HEIGHT, MONTH_CALENDAR_ROW_HEADER_HEIGHT } from '../../dayGrid/gridSizes';
import type { MonthData } from './monthLanes';

export interface WeekBand {
  /** The first day of the week. */
  key: string;
  layout: LayoutRectangle;
}

/** Stacks the weeks of a month: each as high as its lanes, a quiet one as high as its share of the page. */
export function generateViewLayout(
  viewDate: Date,
  data: MonthData,
  page: Pick<LayoutRectangle, 'width' | 'height'>,
): WeekBand[] {
  const weeks = getWeekKeysFromViewDate(viewDate);
  const least = page.height / weeks.length - MONTH_CALENDAR_ROW_HEADER_HEIGHT;
  let top = 0;
  return weeks.map((key) => {
    const lanes = (data[key]?.length ?? 0) * MONTH_CALENDAR_ITEM_HEIGHT;
    const height = Math.max(lanes, least) + 2 * MONTH_CALENDAR_ROW_HEADER_HEIGHT;
    const layout = { x: 0, y: top, width: page.width, height };
    top += height;
    return { key, layout };
  });
}
