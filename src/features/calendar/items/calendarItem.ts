import { endOfDay, isSameDay, startOfDay } from 'date-fns';
import { isDayView } from '@/core/dates/calendarViews';
import type { TranslatedCalendarEvent } from '@/core/dates/eventRecords';
import { getEventStartAndEndTime } from '@/core/dates/eventRules';
import { getTaskStartAndEndTime, type TranslatedCalendarTask } from '@/core/dates/taskRecords';
import { translateColorValues } from '@/design/theme/colorMaths';
import type { MealEntry } from './mealEntries';

/** On which of its days a copy of an event stands. */
export interface MultiDayInfo {
  /** On the first day, and wherever a row of the week begins. */
  showTitle: boolean;
  /** Until the last day, both counted. */
  daysRemaining: number;
  first: boolean;
}

/** An event as one of its days shows it. */
export type CalendarEvent = TranslatedCalendarEvent & { multiDay?: MultiDayInfo | undefined };

/** What stands in the calendar at a time or on a day. */
export type CalendarItem = CalendarEvent | TranslatedCalendarTask;

export type CalendarItemType = 'task' | 'mealPlan' | 'weatherForecast' | 'suggestion' | 'event';

export function getCalendarItemType(item?: { type: string } | null): CalendarItemType | undefined {
  if (!item) return undefined;
  const type = item.type.toLowerCase();
  if (type.includes('task')) return 'task';
  if (type.includes('meal')) return 'mealPlan';
  if (type.includes('weather')) return 'weatherForecast';
  return type === 'suggestion' ? 'suggestion' : 'event';
}

export const isCalendarTask = (item?: { type: string } | null): item is TranslatedCalendarTask =>
  getCalendarItemType(item) === 'task';

export const isCalendarEvent = (item?: { type: string } | null): item is CalendarEvent =>
  getCalendarItemType(item) === 'event';

function colorOf(item: CalendarItem | MealEntry): string | undefined {
  if (item.type === 'mealPlan-item') return item.discussion?.background ?? undefined;
  const folder = isCalendarTask(item) ? item.discussion : item.createdFrom;
  return item.background || folder?.background || undefined;
}

/** Of the strip that tells the folder. */
export const getFolderColor = (item: CalendarItem): string | undefined =>
  (isCalendarTask(item) ? item.background : item.createdFrom?.background || item.background) || undefined;

export function getCalendarItemColors(item: CalendarItem | MealEntry) {
  const [baseColor, backgroundColor, pendingDotColor, secondaryTextColor, textColor] = translateColorValues(
    colorOf(item),
    true,
  );
  return { baseColor, textColor, secondaryTextColor, pendingDotColor, backgroundColor };
}

/** Rows of whole days leave the folder's colour to the strip. */
export const getRowColors = (item: CalendarItem): CalendarItemColors =>
  getCalendarItemColors(isCalendarEvent(item) ? { ...item, createdFrom: null } : item);

export type CalendarItemColors = ReturnType<typeof getCalendarItemColors>;

export function getCalendarScheduleItemCollaborators(item?: { type: string } | null) {
  if (isCalendarTask(item)) return item.users ?? undefined;
  return isCalendarEvent(item) ? (item.collaborators ?? undefined) : undefined;
}

export const concerns = (item: CalendarItem, userId: string): boolean =>
  getCalendarScheduleItemCollaborators(item)?.some(({ id }) => id === userId) ?? false;

interface Span {
  start: Date;
  end: Date;
}

/** The interval in which an item is drawn. */
export function getCalendarItemStartAndEndTime(item: { type: string }): Span {
  if (isCalendarTask(item)) return getTaskStartAndEndTime(item);
  return isCalendarEvent(item) ? getEventStartAndEndTime(item) : { start: new Date(0), end: new Date(0) };
}

/** The part of an interval over midnight that lies on the viewed day. */
export function getOvernightAwareStartAndEnd({ start, end, viewDate }: Span & { viewDate: Date }): Span {
  if (isSameDay(start, end)) return { start, end };
  return isSameDay(start, viewDate) ? { start, end: endOfDay(start) } : { start: startOfDay(viewDate), end };
}

/** Where days stand beside each other, only the first day of an event bears its folder's colour. */
export const showCalendarItemSidebar = (calendarView: string, event: CalendarEvent): boolean =>
  isDayView(calendarView) || !event.multiDay || event.multiDay.first;

export const getCalendarItemHeightFromSectionHeight = (sectionHeight: number): number =>
  0.25 * sectionHeight - 1;
