import { randomUUID } from 'expo-crypto';
import { useState } from 'react';
import type { TranslatedTask } from '@/core/dates/taskRecords';
import { Analytics } from '@/core/reporting/analytics';
import { useConfirmAction } from '@/design/menus/useConfirmAction';
import {
  useCreateTaskMutation,
  useEditTaskMutation,
  useEditTaskScheduleMutation,
} from '@/graphql/operations.generated';
import { changedFields } from '../../form/changedFields';
import { useFinishForm } from '../../form/useFinishForm';
import { type TaskFormValues, taskFormToTaskInput, taskFormToTaskScheduleInput } from '../taskFormValues';
import { instanceDatesOf, movedOccurrence } from './occurrence';

/** Asks whether one occurrence of a repeating to-do is changed or all of them, and saves it so. */
export function useEditRecurringTask(task: TranslatedTask | undefined) {
  const [createTask] = useCreateTaskMutation();
  const [editTask] = useEditTaskMutation();
  const [editTaskSchedule] = useEditTaskScheduleMutation();
  const [confirmAction] = useConfirmAction();
  const [idempotencyKey] = useState(randomUUID);
  const finish = useFinishForm();

  const editOne = async (occurrence: TranslatedTask, values: TaskFormValues, before: TaskFormValues) => {
    const { occurringOn, startDate, endDate } = instanceDatesOf(occurrence);
    const taskInput = {
      ...taskFormToTaskInput(values),
      taskScheduleId: occurrence.id,
      idempotencyKey,
      occurringOn,
      startDate,
      endDate,
    };
    const { data } = await createTask({ variables: { input: { taskInput } } });
    // The day that leaves the series is the occurrence's own; only then it can move.
    const moved = movedOccurrence(occurrence, values.when, before.when);
    const taskId = data?.createTask?.task?.id;
    if (moved && taskId) await editTask({ variables: { input: { taskId, taskInput: moved } } });
  };
  const editAll = (occurrence: TranslatedTask, values: TaskFormValues, before: TaskFormValues) => {
    const input = changedFields(taskFormToTaskScheduleInput(values), taskFormToTaskScheduleInput(before));
    return editTaskSchedule({
      variables: { input: { taskScheduleId: occurrence.id, taskScheduleInput: input } },
    });
  };

  return async (values: TaskFormValues, before: TaskFormValues) => {
    const run = (action: typeof editOne | typeof editAll, instanceOnly: boolean) => () =>
      void finish(async () => {
        if (task) await action(task, values, before);
        Analytics.track('task_edited', { isRecurring: true, instanceOnly });
      });
    confirmAction({ title: 'Update recurring task', options: ['Only this task', 'All tasks'] }, [
      run(editOne, true),
      run(editAll, false),
    ]);
  };
}
