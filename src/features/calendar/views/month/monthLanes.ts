import { differenceInCalendarDays, startOfWeek } from 'date-fns';
import type { LayoutRectangle } from 'react-native';
import { getCalendarEventKeyFromDate } from '@/core/dates/calendarKeys';
import { getWeekKeysFromViewDate } from '@/core/dates/calendarLabels';
import { getWeekStart } from '@/core/dates/calendarViews';
import { getEventStartAndEndTime } from '@/core/dates/eventRules';
import { startOfLocalDay } from '@/core/dates/floatingTime';
import { getTaskStartAndEndTime, type TranslatedCalendarTask } from '@/core/dates/taskRecords';
import { MONTH_CALENDAR_ITEM_HEIGHT, MONTH_CALENDAR_ROW_HEADER_HEIGHT } from '../../dayGrid/gridSizes';
import type { CalendarEvent, CalendarItem } from '../../items/calendarItem';
import { byTimeAndName, type ItemBuckets } from '../../items/dayBuckets';

export interface PlacedItem {
  item: CalendarItem;
  /** Within its week. */
  layout: LayoutRectangle;
}

/** The lanes of each week that holds something; the items of a lane share no day. */
export type MonthData = Record<string, PlacedItem[][]>;

/** The items of each week, each once. */
function byWeek<Item extends { key: string }>(
  weeks: readonly string[],
  days: readonly string[],
  itemsOf: (day: string) => readonly Item[],
): Map<string, Item[]> {
  const found = new Map(weeks.map((week) => [week, new Map<string, Item>()]));
  for (const day of days) {
    const week = startOfWeek(startOfLocalDay(day), { weekStartsOn: getWeekStart() });
    const items = found.get(getCalendarEventKeyFromDate(week));
    for (const item of itemsOf(day)) if (items && !items.has(item.key)) items.set(item.key, item);
  }
  return new Map([...found].map(([week, items]) => [week, [...items.values()]]));
}

const eventsOf = ({ events }: ItemBuckets, day: string): CalendarEvent[] =>
  [...(events[day]?.allDayEvents ?? []), ...(events[day]?.scheduledEvents ?? [])].filter(
    (event) => event !== null && (!event.multiDay || event.multiDay.showTitle),
  ) as CalendarEvent[];

const tasksOf = ({ tasks }: ItemBuckets, day: string): TranslatedCalendarTask[] => [
  ...(tasks[day]?.allDayTasks ?? []),
  ...(tasks[day]?.scheduledTasks ?? []),
];

const columnOf = (date: Date, weekStart: Date): number =>
  Math.max(0, Math.min(differenceInCalendarDays(date, weekStart), 6));

interface Span {
  item: CalendarItem;
  column: number;
  /** How many columns its bar is wide. */
  width: number;
  /** How many days it keeps others out of its lane. */
  days: number;
}

function spanOfEvent(event: CalendarEvent, weekStart: Date): Span {
  const width = Math.min(event.multiDay?.daysRemaining ?? 1, 7);
  return {
    item: event,
    column: columnOf(getEventStartAndEndTime(event).start, weekStart),
    width,
    days: width,
  };
}

function spanOfTask(task: TranslatedCalendarTask, weekStart: Date): Span {
  const { start, end } = getTaskStartAndEndTime(task);
  return {
    item: task,
    column: columnOf(start, weekStart),
    width: 1,
    days: differenceInCalendarDays(end, start) + 1,
  };
}

/** Puts each item into the first lane that is free on all its days. */
function placeInLanes(spans: readonly Span[], columnWidth: number): PlacedItem[][] {
  const lanes: PlacedItem[][] = [];
  /** The days that are taken in each lane, a bit for each. */
  const taken: number[] = [];
  for (const { item, column, width, days } of spans) {
    const wanted = ((1 << days) - 1) << column;
    const free = taken.findIndex((lane) => (lane & wanted) === 0);
    const lane = free < 0 ? lanes.length : free;
    taken[lane] = (taken[lane] ?? 0) | wanted;
    lanes[lane] ??= [];
    lanes[lane].push({
      item,
      layout: {
        x: column * columnWidth,
        y: lane * MONTH_CALENDAR_ITEM_HEIGHT + MONTH_CALENDAR_ROW_HEADER_HEIGHT,
        width: width * columnWidth,
        height: MONTH_CALENDAR_ITEM_HEIGHT,
      },
    });
  }
  return lanes;
}

/** Lays out the items of a month, week by week, to-dos below the events. */
export function calculateCalendarItemPositions(
  viewDate: Date,
  buckets: ItemBuckets,
  columnWidth: number,
): MonthData {
  const weeks = getWeekKeysFromViewDate(viewDate);
  const events = byWeek(weeks, Object.keys(buckets.events), (day) => eventsOf(buckets, day));
  const tasks = byWeek(weeks, Object.keys(buckets.tasks), (day) => tasksOf(buckets, day));
  const data: MonthData = {};
  for (const week of weeks) {
    const weekStart = startOfLocalDay(week);
    const spans = [
      ...(events.get(week) ?? []).sort(byTimeAndName).map((event) => spanOfEvent(event, weekStart)),
      ...(tasks.get(week) ?? []).map((task) => spanOfTask(task, weekStart)),
    ];
    if (spans.length > 0) data[week] = placeInLanes(spans, columnWidth);
  }
  return data;
}
