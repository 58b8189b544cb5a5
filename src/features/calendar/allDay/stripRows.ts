import { getCalendarEventKeyFromDate } from '@/core/dates/calendarKeys';
import { compareTexts } from '@/core/texts/compareTexts';
import type { CalendarItem } from '../items/calendarItem';
import type { CalendarDayBuckets } from '../items/dayBuckets';
import { type MealEntry, toMealEntries } from '../items/mealEntries';

export interface SuggestionRow {
  type: 'suggestion';
  key: string;
}

export interface WeatherRow {
  type: 'weatherForecast';
  key: string;
}

export interface MealPlanRow {
  type: 'mealPlan';
  key: string;
  items: readonly MealEntry[];
}

/** A row of the all-day strip; an empty one only keeps its place. */
export type StripRow = SuggestionRow | WeatherRow | MealPlanRow | CalendarItem | null;

interface Strip extends CalendarDayBuckets {
  viewDate: Date;
  suggestions: readonly string[];
  showsWeather: boolean;
  showsMealPlan: boolean;
}

function byName(one: CalendarItem | null, other: CalendarItem | null): number {
  if (!one || !other) return Number(!one) - Number(!other);
  return compareTexts(one.name, other.name);
}

/** What belongs to a whole day, from top to bottom. */
export function buildStripRows({
  viewDate,
  events,
  tasks,
  mealPlans,
  suggestions,
  showsWeather,
  showsMealPlan,
}: Strip): StripRow[] {
  const day = getCalendarEventKeyFromDate(viewDate);
  const rows: StripRow[] = suggestions.map((key) => ({ type: 'suggestion', key }));
  if (showsWeather) rows.push({ type: 'weatherForecast', key: viewDate.toISOString() });
  if (showsMealPlan)
    rows.push({
      type: 'mealPlan',
      key: `meal-plan-${day}`,
      items: toMealEntries(mealPlans[day]?.mealPlans),
    });
  const allDay = [...(events[day]?.allDayEvents ?? []), ...(tasks[day]?.allDayTasks ?? [])];
  return [...rows, ...allDay.sort(byName)];
}

/** The rows shown at first, and how many more hold something. What can wait is the first to be left out. */
export function collapse<Row>(rows: readonly Row[], limit: number, canWait = (_: Row) => false) {
  const countFilled = (some: readonly Row[]) => some.filter((row) => row !== null).length;
  const shown =
    countFilled(rows) > limit
      ? rows.filter((row) => !canWait(row)).slice(0, limit - 1)
      : rows.slice(0, limit);
  return { shown, more: countFilled(rows) - countFilled(shown) };
}
