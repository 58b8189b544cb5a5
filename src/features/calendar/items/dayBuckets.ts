import { addDays, getDay, isValid } from 'date-fns';
import type { CalendarViewName } from '@/core/config/calendarViewKinds';
import type { Letter } from '@/core/data/unsent/letters';
import { getCalendarEventKeyFromDate } from '@/core/dates/calendarKeys';
import { type DateRange, getNumberOfDaysToGenerateRRuleFromCalendarView } from '@/core/dates/calendarViews';
import { type TranslatedCalendarEvent, translateEvents } from '@/core/dates/eventRecords';
import {
  eventsByExternalCalendars,
  eventsByFolderIds,
  eventsByUserIds,
  getEventStartAndEndTime,
} from '@/core/dates/eventRules';
import { DAY, startOfLocalDay } from '@/core/dates/floatingTime';
import {
  getTaskStartAndEndTime,
  type TranslatedCalendarTask,
  translateTasks,
  translateToCalendarTask,
} from '@/core/dates/taskRecords';
import { tasksByFolderIds, tasksByUserIds } from '@/core/dates/taskRules';
import type { Settings } from '@/core/state/settingsDefaults';
import { compareTexts } from '@/core/texts/compareTexts';
import type { Tick } from '@/features/tools/ticks/ticks';
import type { CalendarItemsQuery, MealPlanItemDataFragment } from '@/graphql/operations.generated';
import { type AlignedEvent, alignAllDayRows } from './alignAllDayRows';
import type { CalendarEvent, CalendarItem } from './calendarItem';
import { getMultipleKeys } from './multipleKeys';

export interface EventsOfDay {
  /** An empty row keeps the events of neighbouring days level. */
  allDayEvents: AlignedEvent[];
  scheduledEvents: CalendarEvent[];
}

export interface TasksOfDay {
  allDayTasks: TranslatedCalendarTask[];
  scheduledTasks: TranslatedCalendarTask[];
}

/** Events and to-dos by day ("yyyy-MM-dd"). A day without any has no entry. */
export interface ItemBuckets {
  events: Record<string, EventsOfDay>;
  tasks: Record<string, TasksOfDay>;
}

/** Everything of the calendar. */
export interface CalendarDayBuckets extends ItemBuckets {
  mealPlans: Record<string, { mealPlans: MealPlanItemDataFragment[] }>;
}

export type CalendarFilters = Pick<
  Settings['calendar'],
  'excludedPeople' | 'excludedFolders' | 'excludedCalendars' | 'showTasks' | 'showMealPlan' | 'weekStartsOn'
>;

export interface AnswerToFile {
  answer: CalendarItemsQuery;
  /** Ticks that found no connection show all the same. */
  unsent?: readonly Letter<Tick>[];
  calendarView: CalendarViewName;
  /** The first and the last day asked for. */
  date: string;
  endDate: string;
  filters: CalendarFilters;
}

/** Rows of a day depend on those since its week began. */
const DAYS_AROUND = 7;

function bucketOf<Bucket>(buckets: Record<string, Bucket>, key: string, empty: () => Bucket): Bucket {
  buckets[key] ??= empty();
  return buckets[key];
}

export const byTimeAndName = (one: CalendarEvent, other: CalendarEvent): number =>
  compareTexts(one.occurringOn, other.occurringOn) || compareTexts(one.name, other.name);

interface EventFiling {
  within: DateRange;
  isNumbered: boolean;
  beginsRow: (key: string) => boolean;
}

function fileEvent(
  buckets: Record<string, EventsOfDay>,
  event: TranslatedCalendarEvent,
  { within, isNumbered, beginsRow }: EventFiling,
): void {
  const { start, end } = getEventStartAndEndTime(event);
  const { count, first, keys } = getMultipleKeys(start, end, within);
  const list =
    event.timeRange.allDay || end.getTime() - start.getTime() >= DAY ? 'allDayEvents' : 'scheduledEvents';
  for (const [index, key] of keys.entries()) {
    const day = first + index;
    const bucket = bucketOf(buckets, key, () => ({ allDayEvents: [], scheduledEvents: [] }));
    if (count === 1) {
      bucket[list].push(event);
      continue;
    }
    bucket[list].push({
      ...event,
      name: isNumbered ? `${event.name ?? ''} (${day + 1}/${count})` : event.name,
      multiDay: { showTitle: day === 0 || beginsRow(key), daysRemaining: count - day, first: day === 0 },
    });
  }
}

function fileEvents({ answer, calendarView, date, endDate, filters }: AnswerToFile) {
  const days = getNumberOfDaysToGenerateRRuleFromCalendarView(calendarView);
  const translated = translateEvents(answer.dailyPlanItems ?? [], answer.userFamilyDuties ?? [], date, days);
  const ofPeople = eventsByUserIds(translated, filters.excludedPeople);
  const ofFolders = eventsByFolderIds(ofPeople, filters.excludedFolders);
  const firstWeekday = calendarView === 'weekends' ? 6 : filters.weekStartsOn;
  const filing: EventFiling = {
    within: {
      startDate: addDays(startOfLocalDay(date), -DAYS_AROUND),
      endDate: addDays(startOfLocalDay(endDate), DAYS_AROUND),
    },
    isNumbered: calendarView === 'day',
    beginsRow: (key) => getDay(startOfLocalDay(key)) === firstWeekday,
  };
  const buckets: Record<string, EventsOfDay> = {};
  for (const event of eventsByExternalCalendars(ofFolders, filters.excludedCalendars))
    fileEvent(buckets, event, filing);
  for (const { allDayEvents, scheduledEvents } of Object.values(buckets)) {
    (allDayEvents as CalendarEvent[]).sort(byTimeAndName);
    scheduledEvents.sort(byTimeAndName);
  }
  alignAllDayRows(buckets, filing.beginsRow);
  return buckets;
}

function fileTasks({ answer, unsent = [], calendarView, date, endDate, filters }: AnswerToFile) {
  const buckets: Record<string, TasksOfDay> = {};
  if (!filters.showTasks) return buckets;
  const days = getNumberOfDaysToGenerateRRuleFromCalendarView(calendarView);
  const translated = translateTasks(answer.tasks, answer.taskSchedules, date, days);
  const ofPeople = tasksByUserIds(translated, filters.excludedPeople);
  for (const record of tasksByFolderIds(ofPeople, filters.excludedFolders)) {
    const { start } = getTaskStartAndEndTime(record);
    if (!record.timeRange || !isValid(start)) continue;
    const day = getCalendarEventKeyFromDate(start);
    // The server's days may begin earlier and end later than those here.
    if (day < date || day > endDate) continue;
    const tick = unsent.findLast(({ input, hasFailed }) => hasFailed && input.key === record.key);
    const status = tick?.input.taskPartialInput.status ?? record.status;
    const task = translateToCalendarTask({ ...record, status });
    const bucket = bucketOf(buckets, day, () => ({ allDayTasks: [], scheduledTasks: [] }));
    bucket[task.isAllDay ? 'allDayTasks' : 'scheduledTasks'].push(task);
  }
  return buckets;
}

function fileMealPlans({ answer, date, filters }: AnswerToFile): CalendarDayBuckets['mealPlans'] {
  if (!filters.showMealPlan) return {};
  const meals = (answer.listItems?.nodes ?? []).filter((node) => 'id' in node) as MealPlanItemDataFragment[];
  if (meals.length === 0) return {};
  const withKey = (meal: MealPlanItemDataFragment) => ({
    ...meal,
    key: `${meal.id}:${meal.mealCategoryType}:${meal.name}:${date}`,
  });
  return { [date]: { mealPlans: meals.map(withKey) } };
}

/** Files what the server answered for some days under the days on which it shows. */
export const fileByDay = (answer: AnswerToFile): CalendarDayBuckets => ({
  events: fileEvents(answer),
  tasks: fileTasks(answer),
  mealPlans: fileMealPlans(answer),
});

export function timedItemsOf(viewDate: Date, { events, tasks }: ItemBuckets): CalendarItem[] {
  const day = getCalendarEventKeyFromDate(viewDate);
  return [...(events[day]?.scheduledEvents ?? []), ...(tasks[day]?.scheduledTasks ?? [])];
}
