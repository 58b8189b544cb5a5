import { useSaveChanges } from '@/core/data/useSaveChanges';
import type { TranslatedTask } from '@/core/dates/taskRecords';
import { Analytics } from '@/core/reporting/analytics';
import type { IsCurrent } from '@/design/forms/Form';
import { useConfirmAction } from '@/design/menus/useConfirmAction';
import {
  useCreateTaskMutation,
  useEditTaskMutation,
  useEditTaskScheduleMutation,
} from '@/graphql/operations.generated';
import { useFinishForm } from '../../form/useFinishForm';
import { type TaskFormValues, taskFormToTaskInput, taskFormToTaskScheduleInput } from '../taskFormValues';
import { instanceDatesOf, movedOccurrence } from './occurrence';

/** Asks whether one occurrence of a repeating to-do is changed or all of them, and saves it so. */
export function useEditRecurringTask(task: TranslatedTask | undefined) {
  const [createTask] = useCreateTaskMutation();
  const [editTask] = useEditTaskMutation();
  const [editTaskSchedule] = useEditTaskScheduleMutation();
  const [confirmAction] = useConfirmAction();
  const saveChanges = useSaveChanges();
  const finish = useFinishForm();

  const editOne = async (occurrence: TranslatedTask, values: TaskFormValues, before: TaskFormValues) => {
    const inputs = [taskFormToTaskInput(values), taskFormToTaskInput(before)] as const;
    const { data } = await saveChanges('day', ...inputs, (changes, context) => {
      const { occurringOn, startDate, endDate, ...fields } = changes;
      const taskInput = { ...fields, taskScheduleId: occurrence.id, ...instanceDatesOf(occurrence) };
      return createTask({ variables: { input: { taskInput } }, context });
    });
    const taskId = data?.createTask?.task?.id;
    // The day that leaves the series is the occurrence's own; only then it can move.
    const moved = movedOccurrence(occurrence, values.when, before.when);
    if (moved && taskId) await editTask({ variables: { input: { taskId, taskInput: moved } } });
  };
  const editAll = (occurrence: TranslatedTask, values: TaskFormValues, before: TaskFormValues) => {
    const inputs = [taskFormToTaskScheduleInput(values), taskFormToTaskScheduleInput(before)] as const;
    return saveChanges('series', ...inputs, (taskScheduleInput, context) =>
      editTaskSchedule({
        variables: { input: { taskScheduleId: occurrence.id, taskScheduleInput } },
        context,
      }),
    );
  };

  return async (values: TaskFormValues, before: TaskFormValues, isCurrent: IsCurrent) => {
    const run = (action: typeof editOne | typeof editAll, instanceOnly: boolean) => () =>
      void finish(async () => {
        if (task) await action(task, values, before);
        Analytics.track('task_edited', { isRecurring: true, instanceOnly });
      }, isCurrent);
    confirmAction({ title: 'Update recurring task', options: ['Only this task', 'All tasks'] }, [
      run(editOne, true),
      run(editAll, false),
    ]);
  };
}
