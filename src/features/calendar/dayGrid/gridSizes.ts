// Every size of the grids in which the calendar draws time, in points.
import { isTablet } from '@/platform/views/isTablet';

export const hours = Array.from({ length: 24 }, (_, hour) => hour);
export const quarterHours = Array.from({ length: 96 }, (_, quarter) => quarter);

/** A quarter of an hour; also the least height of what has a time, and the height of a row of the all-day strip. */
export const DAY_VIEW_CALENDAR_ITEM_MIN_HEIGHT = 32;
export const DAY_VIEW_MINUTE_HEIGHT = DAY_VIEW_CALENDAR_ITEM_MIN_HEIGHT / 15;
export const DAY_VIEW_CALENDAR_VIEW_HEIGHT = quarterHours.length * DAY_VIEW_CALENDAR_ITEM_MIN_HEIGHT;
export const HOUR_HEIGHT = 4 * DAY_VIEW_CALENDAR_ITEM_MIN_HEIGHT;
/** Where each hour begins and ends. */
export const DAY_VIEW_COORDINATES_MAP = hours.map((hour) => ({
  startingY: hour * HOUR_HEIGHT,
  endingY: (hour + 1) * HOUR_HEIGHT,
}));
/** Width of the column with the hours. */
export const DAY_VIEW_TIME_MARKER_WIDTH = 55.5;

export const MONTH_CALENDAR_ITEM_HEIGHT = 28;
export const MONTH_CALENDAR_ROW_HEADER_HEIGHT = 28;

/** How long before now the timeline begins when it opens. */
export const TIMELINE_AUTO_SCROLL_OFFSET_IN_MINUTES = isTablet ? 120 : 45;
export const TIMELINE_CALENDAR_AVATAR_BAR_WIDTH = 68;
export const TIMELINE_CALENDAR_ITEM_HEIGHT = 60;
export const TIMELINE_CALENDAR_PLACEHOLDER_HEIGHT = 150;
/** A quarter of an hour. */
export const TIMELINE_CALENDAR_ITEM_MIN_WIDTH = isTablet ? 52 : 32;
export const TIMELINE_MINUTE_WIDTH = TIMELINE_CALENDAR_ITEM_MIN_WIDTH / 15;
export const TIMEILNE_CALENDAR_VIEW_WIDTH = quarterHours.length * TIMELINE_CALENDAR_ITEM_MIN_WIDTH;
