import type {
  TaskReminderFragment,
  TaskScheduleFragment,
  TaskScheduleReminderFragment,
  TasksFragment,
} from '@/graphql/operations.generated';
import { TaskStatus } from '@/graphql/operations.generated';
import { nextOccurrences as nextOccurrencesFrom } from './eventOccurrences';
import { addMinutes, seriesOffset, startOfLocalDay, utcToTimeZoneOffset, zoneOffset } from './floatingTime';
import { endOfPoint } from './intervals';
import { nextOccurrences } from './taskOccurrences';

export interface TaskTimeRange {
  start: Date;
  /** The to-do has a day but no time. */
  anytime: boolean;
  offSet?: number;
  currentOffsetStart?: Date;
}

type CommonFields =
  | 'id'
  | 'sectionId'
  | 'listId'
  | 'discussion'
  | 'notifyType'
  | 'minutesBefore'
  | 'location'
  | 'description'
  | 'name'
  | 'emoji'
  | 'createdAt'
  | 'users';

export interface TranslatedTask extends Pick<TasksFragment, CommonFields | 'status'> {
  type: 'task' | 'in-memory-task';
  key: string;
  keyWithoutTimestamp: string;
  timeRange?: TaskTimeRange;
  // Of a to-do:
  occurringOn?: string | null;
  taskSchedule?: TasksFragment['taskSchedule'];
  startDate?: string | null;
  endDate?: string | null;
  reminders?: TasksFragment['reminders'];
  // Of an occurrence of a series:
  rrule?: string | null;
  originalOccurringOn?: string | null;
  originalStartDate?: string | null;
  originalEndDate?: string | null;
}

export function timeRangeForTask(
  task: Pick<TaskReminderFragment, 'occurringOn' | 'startDate' | 'endDate'> & {
    taskSchedule?: { originalOccurringOn: string | null } | null;
  },
): TaskTimeRange | undefined {
  const { occurringOn, startDate, endDate, taskSchedule } = task;
  const anytime = Boolean(startDate && endDate);
  if (!occurringOn && !anytime) return undefined;
  const start = startDate && endDate ? startOfLocalDay(startDate) : new Date(occurringOn as string);
  if (!taskSchedule) return { start, anytime };
  // A day begins at midnight, whatever the clock said when the series began.
  const offSet = zoneOffset(anytime ? start : (taskSchedule.originalOccurringOn ?? start));
  return { start, anytime, offSet, currentOffsetStart: utcToTimeZoneOffset(start, offSet) };
}

type Series = TaskScheduleFragment | TaskScheduleReminderFragment;

export function buildTimeRange(series: Series, occurrence: Date): TaskTimeRange {
  const offSet = seriesOffset(series);
  const start = addMinutes(occurrence, offSet);
  return {
    start,
    anytime: Boolean(series.originalStartDate && series.originalEndDate),
    offSet,
    currentOffsetStart: utcToTimeZoneOffset(start, offSet),
  };
}

const commonFields = (record: TasksFragment | TaskScheduleFragment): Pick<TasksFragment, CommonFields> => ({
  id: record.id,
  sectionId: record.sectionId,
  listId: record.listId,
  discussion: record.discussion,
  notifyType: record.notifyType,
  minutesBefore: record.minutesBefore,
  location: record.location,
  description: record.description,
  name: record.name,
  emoji: record.emoji,
  createdAt: record.createdAt,
  users: record.users,
});

export const tasksToTask = (task: TasksFragment): TranslatedTask => ({
  type: 'task',
  ...commonFields(task),
  key: `t-${task.id}`,
  keyWithoutTimestamp: `t-${task.id}`,
  occurringOn: task.occurringOn,
  timeRange: timeRangeForTask(task),
  taskSchedule: task.taskSchedule,
  status: task.status,
  startDate: task.startDate,
  endDate: task.endDate,
  reminders: task.reminders,
});

function scheduleToTask(series: TaskScheduleFragment, occurrence: Date): TranslatedTask {
  const timeRange = buildTimeRange(series, occurrence);
  const stamp = timeRange.start.toISOString().slice(0, 19).replace(/\D/g, '');
  return {
    type: 'in-memory-task',
    ...commonFields(series),
    key: `ts-${series.id}${stamp}`,
    keyWithoutTimestamp: `ts-${series.id}`,
    timeRange,
    status: TaskStatus.pending,
    rrule: series.rrule,
    originalOccurringOn: series.originalOccurringOn,
    originalStartDate: series.originalStartDate,
    originalEndDate: series.originalEndDate,
  };
}

/** The occurrences of a series: from a day on, or without one those around today. */
export function taskScheduleToTasks(
  series: TaskScheduleFragment,
  days?: number,
  startDay?: string,
): TranslatedTask[] {
  const { originalOccurringOn, rrule, exdates, originalStartDate } = series;
  const occurrences = startDay
    ? nextOccurrencesFrom(originalOccurringOn, rrule ?? '', exdates, originalStartDate, startDay, days)
    : nextOccurrences(originalOccurringOn, rrule ?? '', exdates, days, originalStartDate);
  return occurrences.map((occurrence) => scheduleToTask(series, occurrence));
}

export function taskScheduleToTasksForReminders(
  series: TaskScheduleReminderFragment,
  days: number,
  startDay?: string,
) {
  const { originalOccurringOn, rrule, exdates, originalStartDate, emoji, name } = series;
  return nextOccurrences(originalOccurringOn, rrule ?? '', exdates, days, originalStartDate, startDay).map(
    (occurrence) => ({ timeRange: buildTimeRange(series, occurrence), emoji, name }),
  );
}

export const translateTasks = (
  tasks: readonly TasksFragment[] | null | undefined,
  series: readonly TaskScheduleFragment[] | null | undefined,
  startDay: string,
  days?: number,
): TranslatedTask[] => [
  ...(tasks ?? []).map(tasksToTask),
  ...(series ?? []).flatMap((one) => taskScheduleToTasks(one, days, startDay)),
];

export const translateToCalendarTask = (task: TranslatedTask) => ({
  id: task.id,
  key: task.key,
  name: task.name,
  emoji: task.emoji,
  background: task.discussion?.background,
  timeRange: task.timeRange,
  occurringOn: task.timeRange?.currentOffsetStart ?? task.timeRange?.start,
  status: task.status,
  type: task.type,
  isRecurring: task.type === 'in-memory-task',
  isComplete: task.status === TaskStatus.complete,
  isAllDay: task.timeRange?.anytime,
  users: task.users,
  discussion: task.discussion,
  description: task.description,
  minutesBefore: task.minutesBefore,
  notifyType: task.notifyType,
  rrule: task.type === 'in-memory-task' ? task.rrule : undefined,
});

export type TranslatedCalendarTask = ReturnType<typeof translateToCalendarTask>;

/** The interval in which a to-do is drawn. */
export function getTaskStartAndEndTime({ timeRange }: { timeRange?: TaskTimeRange }): {
  start: Date;
  end: Date;
} {
  const start = timeRange?.currentOffsetStart ?? timeRange?.start;
  return start ? { start, end: endOfPoint(start, 15) } : { start: new Date(0), end: new Date(0) };
}
