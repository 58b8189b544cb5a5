import type { TranslatedTask } from '@/core/dates/taskRecords';
import {
  type EditTaskPartialInput,
  TaskStatus,
  TaskTypeEnum,
  useEditTaskPartialMutation,
} from '@/graphql/operations.generated';

export function toggleInput(task: TranslatedTask): EditTaskPartialInput {
  const { id, status, timeRange, startDate } = task;
  const start = timeRange?.start.toISOString();
  const isOccurrence = task.type === 'in-memory-task';
  const anytime = isOccurrence && timeRange?.anytime;
  return {
    id,
    taskType: isOccurrence ? TaskTypeEnum.TaskSchedule : TaskTypeEnum.Task,
    taskPartialInput: {
      status: status === TaskStatus.pending ? TaskStatus.complete : TaskStatus.pending,
      instanceOccurringOn: anytime ? undefined : start,
      instanceStartDate: isOccurrence ? (anytime ? start : undefined) : startDate,
    },
  };
}

/** Ticks a to-do off, or opens it again. */
export function useEditCalendarTaskStatus() {
  const [editTask] = useEditTaskPartialMutation();
  return (task: TranslatedTask) => editTask({ variables: { input: toggleInput(task) } });
}
