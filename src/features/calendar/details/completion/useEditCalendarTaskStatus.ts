import type { TranslatedTask } from '@/core/dates/taskRecords';
import { askFor, otherStatus, taskTypeOf } from '@/features/tools/ticks/ticks';
import type { EditTaskPartialInput } from '@/graphql/operations.generated';

export function toggleInput(task: TranslatedTask): EditTaskPartialInput {
  const { id, status, timeRange, startDate } = task;
  const start = timeRange?.start.toISOString();
  const isOccurrence = task.type === 'in-memory-task';
  const anytime = isOccurrence && timeRange?.anytime;
  return {
    id,
    taskType: taskTypeOf(task),
    taskPartialInput: {
      status: otherStatus(status),
      instanceOccurringOn: anytime ? undefined : start,
      instanceStartDate: isOccurrence ? (anytime ? start : undefined) : startDate,
    },
  };
}

/** Ticks a to-do off, or opens it again. Tells whether that is saved. */
export const useEditCalendarTaskStatus = () => (task: TranslatedTask) =>
  askFor({ ...toggleInput(task), key: task.key, listId: task.listId, listType: 'TaskList' });
