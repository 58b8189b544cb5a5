import type { ApolloCache } from '@apollo/client';
import { deleteHere } from '@/core/data/deleteHere';
import type { TranslatedTask } from '@/core/dates/taskRecords';
import { Analytics } from '@/core/reporting/analytics';
import { useConfirmAction } from '@/design/menus/useConfirmAction';
import {
  useDestroyTaskMutation,
  useDestroyTaskScheduleMutation,
  useExcludeTaskMutation,
} from '@/graphql/operations.generated';
import { useFinishForm } from '../../form/useFinishForm';
import { instanceDatesOf } from './occurrence';

/** Takes the rows of a to-do out of every list, all occurrences of a series or the one with the key. */
function evictRows(cache: ApolloCache, taskId: string, key?: string): void {
  for (const [entry, record] of Object.entries(cache.extract() as Record<string, Record<string, unknown>>))
    if (record.__typename === 'ListItem' && record.id === taskId && (!key || record.key === key))
      cache.evict({ id: entry });
  cache.gc();
}

/** Asks how much of a to-do goes, and deletes it. */
export function useDeleteTask(task: TranslatedTask): () => void {
  const [destroyTask] = useDestroyTaskMutation();
  const [destroySchedule] = useDestroyTaskScheduleMutation();
  const [excludeTask] = useExcludeTaskMutation();
  const [confirmAction] = useConfirmAction();
  const finish = useFinishForm();
  const { id, key } = task;

  const run = (action: () => Promise<unknown>, isRecurring: boolean, instanceOnly: boolean) =>
    finish(async () => {
      await action();
      Analytics.track('task_deleted', { isRecurring, instanceOnly });
    });
  const destroyOne = () =>
    deleteHere(id, () =>
      destroyTask({ variables: { input: { taskId: id } }, update: (cache) => evictRows(cache, id, key) }),
    );
  const destroyAll = () =>
    deleteHere(id, () =>
      destroySchedule({
        variables: { input: { taskScheduleId: id } },
        update: (cache) => evictRows(cache, id),
      }),
    );
  const exclude = () => {
    const { occurringOn: dateTime, startDate: date } = instanceDatesOf(task);
    return excludeTask({
      variables: { input: { taskScheduleId: id, dateTime, date } },
      update: (cache) => evictRows(cache, id, key),
    });
  };

  const title = 'Are you sure?';
  if (task.type === 'task')
    return () =>
      confirmAction({ title, options: ['Delete task'], destructiveButtonIndex: 0 }, [
        () => void run(destroyOne, false, false),
      ]);
  return () =>
    confirmAction(
      { title, options: ['Delete this task only', 'Delete all tasks'], destructiveButtonIndex: [0, 1] },
      [() => void run(exclude, true, true), () => void run(destroyAll, true, false)],
    );
}
