import { getEventStartAndEndTime } from '@/core/dates/eventRules';
import { getTaskStartAndEndTime } from '@/core/dates/taskRecords';
import { spacing } from '@/design/theme/tokens';
import {
  type CalendarItem,
  concerns,
  getOvernightAwareStartAndEnd,
  isCalendarTask,
} from '../items/calendarItem';
import { type ItemBuckets, timedItemsOf } from '../items/dayBuckets';
import { wallMinutes } from '../items/wallMinutes';
import { DAY_VIEW_CALENDAR_ITEM_MIN_HEIGHT, DAY_VIEW_MINUTE_HEIGHT } from './gridSizes';

/** Along the hours. */
export interface Stretch {
  from: number;
  to: number;
}

/** An item placed on a grid. */
export interface PlottedItem {
  item: CalendarItem;
  layout: { x: number; y: number; width: number; height: number };
  /** How far the tile is indented. */
  numOverlaps: number;
  /** So little of the tile is seen that its icon would leave no room for the name. */
  isNarrow?: boolean;
  /** What later ones leave free of it where its name stands, the earliest first. */
  freeParts?: readonly Stretch[];
}

/** A name needs as much room. */
const LEAST_TILE_WIDTH = { compact: 30, comfortable: 64 };

/** What is free on both sides of a tile; less where its name would have no room. */
export function getTileGap({ layout, numOverlaps }: Omit<PlottedItem, 'item'>, compact: boolean): number {
  const indent = numOverlaps * spacing.xxs + (compact ? 0 : spacing.xxs);
  const room = layout.width - LEAST_TILE_WIDTH[compact ? 'compact' : 'comfortable'];
  return Math.max(Math.min(indent, room / 2), 0);
}

const ICON_WIDTH = 20;
const CASCADE_MS = 15 * 60_000;

/** Items that begin soon after each other share the width, each reaching to the right edge. */
function spreadCascade(cascade: readonly PlottedItem[], width: number): void {
  const [first] = cascade;
  if (!first || cascade.length === 1) return;
  const step = width / cascade.length;
  const { numOverlaps } = first;
  for (const [index, plotted] of cascade.entries()) {
    plotted.layout.x = index * step;
    plotted.layout.width = width - index * step;
    plotted.numOverlaps = numOverlaps + index;
    plotted.isNarrow = step < LEAST_TILE_WIDTH.compact + ICON_WIDTH;
  }
}

function findFreeParts({ layout: { x, y, height } }: PlottedItem, later: readonly PlottedItem[]): Stretch[] {
  const parts: Stretch[] = [];
  let from = y;
  for (const { layout } of later) {
    if (layout.y >= y + height) break;
    // Beside the name.
    if (layout.x > x) continue;
    if (layout.y > from) parts.push({ from, to: layout.y });
    from = Math.max(from, layout.y + layout.height);
  }
  return from < y + height ? [...parts, { from, to: y + height }] : parts;
}

function plot(
  item: CalendarItem,
  span: { start: Date; end: Date },
  viewDate: Date,
  width: number,
): PlottedItem {
  const { start, end } = getOvernightAwareStartAndEnd({ ...span, viewDate });
  const from = wallMinutes(start);
  const height = isCalendarTask(item) ? 0 : Math.floor(wallMinutes(end) - from) * DAY_VIEW_MINUTE_HEIGHT;
  return {
    item,
    layout: {
      x: 0,
      y: Math.floor(from) * DAY_VIEW_MINUTE_HEIGHT,
      width,
      height: Math.max(height, DAY_VIEW_CALENDAR_ITEM_MIN_HEIGHT),
    },
    numOverlaps: 0,
  };
}

function layOut(items: readonly CalendarItem[], viewDate: Date, width: number): PlottedItem[] {
  const timed = items.map((item) => ({ item, span: getEventStartAndEndTime(item) }));
  timed.sort((one, other) => one.span.start.getTime() - other.span.start.getTime());

  const plottedItems: PlottedItem[] = [];
  let cascade: PlottedItem[] = [];
  let lastStart = Number.NEGATIVE_INFINITY;
  /** When the items placed so far end; those that are over can't contain a later one. */
  let openEnds: number[] = [];
  for (const { item, span } of timed) {
    const plotted = plot(item, span, viewDate, width);
    const [start, end] = [span.start.getTime(), span.end.getTime()];
    openEnds = openEnds.filter((openEnd) => openEnd >= start);
    if (start - lastStart >= CASCADE_MS) {
      spreadCascade(cascade, width);
      cascade = [];
      plotted.numOverlaps = openEnds.filter((openEnd) => openEnd >= end).length;
    }
    cascade.push(plotted);
    plottedItems.push(plotted);
    lastStart = start;
    openEnds.push(isCalendarTask(item) ? getTaskStartAndEndTime(item).end.getTime() : end);
  }
  spreadCascade(cascade, width);
  for (const [index, plotted] of plottedItems.entries())
    plotted.freeParts = findFreeParts(plotted, plottedItems.slice(index + 1));
  return plottedItems;
}

/** Places what has a time on a day, in drawing order: later ones lie on top. */
export const generateDayViewData = (viewDate: Date, width: number, buckets: ItemBuckets): PlottedItem[] =>
  layOut(timedItemsOf(viewDate, buckets), viewDate, width);

interface ColumnsInput {
  users: readonly { id: string }[];
  viewDate: Date;
  gridContainerWidth: number;
  filteredCalendarItems: ItemBuckets;
}

/** Lays a day out in a column for each person. What concerns several people stands with each of them. */
export function getPlottedDataByUserId({
  users,
  viewDate,
  gridContainerWidth,
  filteredCalendarItems,
}: ColumnsInput): Record<string, PlottedItem[]> {
  const items = timedItemsOf(viewDate, filteredCalendarItems);
  return Object.fromEntries(
    users.map(({ id }) => [
      id,
      layOut(
        items.filter((item) => concerns(item, id)),
        viewDate,
        gridContainerWidth,
      ),
    ]),
  );
}
