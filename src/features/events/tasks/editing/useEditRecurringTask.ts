import { useRetryKeys } from '@/core/data/useRetryKeys';
import type { TranslatedTask } from '@/core/dates/taskRecords';
import { Analytics } from '@/core/reporting/analytics';
import type { Press } from '@/design/forms/formMemory';
import { useConfirmAction } from '@/design/menus/useConfirmAction';
import {
  useCreateTaskMutation,
  useEditTaskMutation,
  useEditTaskScheduleMutation,
} from '@/graphql/operations.generated';
import { useSaveForm } from '../../form/useFinishForm';
import { type TaskFormValues, taskFormToTaskInput, taskFormToTaskScheduleInput } from '../taskFormValues';
import { instanceDatesOf, movedOccurrence } from './occurrence';

/** Asks whether one occurrence of a repeating to-do is changed or all of them, and saves it so. */
export function useEditRecurringTask(task: TranslatedTask | undefined) {
  const [createTask] = useCreateTaskMutation();
  const [editTask] = useEditTaskMutation();
  const [editTaskSchedule] = useEditTaskScheduleMutation();
  const [confirmAction] = useConfirmAction();
  const once = useRetryKeys();
  const saveForm = useSaveForm();

  const editOne = async (occurrence: TranslatedTask, press: Press<TaskFormValues>) => {
    const { data } = await press.send('day', taskFormToTaskInput, (changes, context) => {
      const { occurringOn, startDate, endDate, ...fields } = changes;
      const taskInput = { ...fields, taskScheduleId: occurrence.id, ...instanceDatesOf(occurrence) };
      return createTask({ variables: { input: { taskInput } }, context });
    });
    const taskId = data?.createTask?.task?.id;
    // The day that leaves the series is the occurrence's own; only then it can move.
    const moved = movedOccurrence(occurrence, press.values.when, press.before.when);
    if (!moved || !taskId) return;
    await once('moved', (idempotencyKey) =>
      editTask({ variables: { input: { taskId, taskInput: { ...moved, idempotencyKey } } } }),
    );
  };
  const editAll = (occurrence: TranslatedTask, press: Press<TaskFormValues>) =>
    press.send('series', taskFormToTaskScheduleInput, (taskScheduleInput, context) =>
      editTaskSchedule({
        variables: { input: { taskScheduleId: occurrence.id, taskScheduleInput } },
        context,
      }),
    );

  return (press: Press<TaskFormValues>) => {
    const run = (action: typeof editOne | typeof editAll, instanceOnly: boolean) => () =>
      void saveForm(press, async () => {
        if (task) await action(task, press);
        Analytics.track('task_edited', { isRecurring: true, instanceOnly });
      });
    confirmAction({ title: 'Update recurring task', options: ['Only this task', 'All tasks'] }, [
      run(editOne, true),
      run(editAll, false),
    ]);
  };
}
