import { addDays, startOfDay } from 'date-fns';
import { localDay, startOfLocalDay } from '@/core/dates/floatingTime';
import { type TranslatedTask, taskScheduleToTasks } from '@/core/dates/taskRecords';
import type { TaskScheduleFragment } from '@/graphql/operations.generated';
import { type TaskTimes, taskDatesOf } from '../taskFormValues';

const startOf = ({ timeRange }: TranslatedTask) => timeRange?.currentOffsetStart ?? timeRange?.start;

/** The occurrence of a day, also one that was left out since; without one of that day, the first of the series. */
export function occurrenceOn(series: TaskScheduleFragment, moment: string | undefined) {
  const whole = { ...series, exdates: [] };
  const first = series.originalStartDate ?? localDay(series.originalOccurringOn ?? new Date());
  const [occurrence] = taskScheduleToTasks(whole, 1, moment ? localDay(moment) : first);
  // What was made abroad may have begun on the day before or after, as the clocks were then.
  const dayBefore = localDay(addDays(startOfLocalDay(first), -1));
  return occurrence ?? taskScheduleToTasks(whole, 3, dayBefore)[0];
}

/** Whether an occurrence has left its series: it is done, called off or a to-do of its own. */
export function isLeftOut(series: TaskScheduleFragment, task: TranslatedTask): boolean {
  const dayBefore = localDay(addDays(startOf(task) ?? new Date(), -1));
  return !taskScheduleToTasks(series, 3, dayBefore).some(({ key }) => key === task.key);
}

/** How the server is told which occurrence of a series is meant; a to-do of its own needs no telling. */
export function instanceDatesOf(task: TranslatedTask) {
  const day = startOf(task);
  if (task.type === 'task' || !day) return {};
  const { occurringOn, startDate, endDate } = taskDatesOf({
    day,
    time: task.timeRange?.anytime ? undefined : day,
  });
  return startDate ? { startDate, endDate } : { occurringOn };
}

const isSame = (one: Date | undefined, other: Date | undefined) => one?.getTime() === other?.getTime();

/**
 * The dates of an occurrence that has left its series, if they were changed. The form shows the first day of the
 * series: unless another one was chosen, the occurrence stays on its own.
 */
export function movedOccurrence(task: TranslatedTask, { day, time }: TaskTimes, before: TaskTimes) {
  const staysOnDay = isSame(day && startOfDay(day), before.day && startOfDay(before.day));
  if (staysOnDay && isSame(time, before.time)) return undefined;
  return taskDatesOf({ day: staysOnDay ? startOf(task) : day, time });
}
