import { type TranslatedTask, taskScheduleToTasks, tasksToTask } from '@/core/dates/taskRecords';
import { useTaskQuery, useTaskScheduleQuery } from '@/graphql/operations.generated';

/** The to-do as the server last reported it; with a day ("yyyy-MM-dd"), the occurrence of a series on that day. */
export function useTask(id?: string | null, instanceStart?: string | null): TranslatedTask | undefined {
  const variables = { id: id ?? '' };
  const task = useTaskQuery({ variables, skip: !id || Boolean(instanceStart) }).data?.task;
  const series = useTaskScheduleQuery({ variables, skip: !id || !instanceStart }).data?.taskSchedule;
  if (series && instanceStart) return taskScheduleToTasks(series, 1, instanceStart)[0];
  return task ? tasksToTask(task) : undefined;
}
