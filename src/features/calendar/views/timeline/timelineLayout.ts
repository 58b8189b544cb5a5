import { areIntervalsOverlapping } from '@/core/dates/intervals';
import type { PlottedItem } from '../../dayGrid/dayLayout';
import {
  TIMELINE_AUTO_SCROLL_OFFSET_IN_MINUTES,
  TIMELINE_CALENDAR_ITEM_HEIGHT,
  TIMELINE_CALENDAR_ITEM_MIN_WIDTH,
  TIMELINE_CALENDAR_PLACEHOLDER_HEIGHT,
  TIMELINE_MINUTE_WIDTH,
} from '../../dayGrid/gridSizes';
import {
  type CalendarItem,
  concerns,
  getCalendarItemStartAndEndTime,
  getOvernightAwareStartAndEnd,
  isCalendarTask,
} from '../../items/calendarItem';
import { type ItemBuckets, timedItemsOf } from '../../items/dayBuckets';
import { wallMinutes } from '../../items/wallMinutes';

interface Person {
  id: string;
}

/** The part of the page that belongs to a person. */
export interface TimelineBand<User extends Person = Person> {
  user: User;
  y: number;
  height: number;
  data: PlottedItem[];
}

/** Puts each item into the first row that is free at its time. */
function placeInRows(items: readonly CalendarItem[], viewDate: Date) {
  const rows: { start: Date; end: Date }[][] = [];
  const data = items.map((item): PlottedItem => {
    const whole = getCalendarItemStartAndEndTime(item);
    const span = isCalendarTask(item) ? whole : getOvernightAwareStartAndEnd({ ...whole, viewDate });
    const free = rows.findIndex((row) => !row.some((other) => areIntervalsOverlapping(other, span)));
    const row = free < 0 ? rows.length : free;
    rows[row] = [...(rows[row] ?? []), whole];
    const minutes = wallMinutes(span.start);
    const x = minutes * TIMELINE_MINUTE_WIDTH;
    const width = isCalendarTask(item)
      ? TIMELINE_CALENDAR_ITEM_MIN_WIDTH
      : Math.floor(wallMinutes(span.end) - minutes) * TIMELINE_MINUTE_WIDTH;
    return {
      item,
      layout: { x, y: row * TIMELINE_CALENDAR_ITEM_HEIGHT, width, height: TIMELINE_CALENDAR_ITEM_HEIGHT },
      numOverlaps: 0,
    };
  });
  return { data, height: rows.length * TIMELINE_CALENDAR_ITEM_HEIGHT };
}

/** A band for each person with what has a time on the day; what concerns several people stands with each of them. */
export function generateTimelineData<User extends Person>(
  users: readonly User[],
  viewDate: Date,
  buckets: ItemBuckets,
): TimelineBand<User>[] {
  const items = timedItemsOf(viewDate, buckets);
  let top = 0;
  return users.map((user) => {
    const own = items.filter((item) => concerns(item, user.id));
    const { data, height: needed } = placeInRows(own, viewDate);
    const y = top;
    const height = Math.max(needed, TIMELINE_CALENDAR_PLACEHOLDER_HEIGHT);
    top += height;
    return { user, y, height, data };
  });
}

/** Where the day is scrolled to when it opens: a little before now. */
export function getStartingTimePosition(now = new Date()): number {
  const minutes = Math.floor(wallMinutes(now)) - TIMELINE_AUTO_SCROLL_OFFSET_IN_MINUTES;
  return Math.max(minutes, 0) * TIMELINE_MINUTE_WIDTH;
}
