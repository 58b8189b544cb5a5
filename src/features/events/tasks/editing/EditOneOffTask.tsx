import { type RouteProp, useRoute } from '@react-navigation/native';
import { useRetryKeys } from '@/core/data/useRetryKeys';
import { useSaveChanges } from '@/core/data/useSaveChanges';
import { type TranslatedTask, tasksToTask } from '@/core/dates/taskRecords';
import type { Routes } from '@/core/navigation/routes';
import { Analytics } from '@/core/reporting/analytics';
import type { IsCurrent } from '@/design/forms/Form';
import {
  useCreateTaskScheduleMutation,
  useEditTaskMutation,
  useTaskQuery,
} from '@/graphql/operations.generated';
import { LoadingForm } from '../../form/LoadingForm';
import { useFinishForm } from '../../form/useFinishForm';
import { useLeaveWhenRefused } from '../../record/useLeaveWhenRefused';
import { TaskForm } from '../TaskForm';
import {
  repeats,
  type TaskFormValues,
  taskFormToTaskInput,
  taskFormToTaskScheduleInput,
  toFormValues,
} from '../taskFormValues';
import { CompleteButton } from './CompleteButton';
import { DeleteTaskButton } from './DeleteTaskButton';

export function EditOneOffTask() {
  const {
    taskId,
    discussionId,
    fromCalendar = false,
  } = useRoute<RouteProp<Routes, 'EditOneOffTask'>>().params;
  const query = useTaskQuery({ variables: { id: taskId }, context: { inBackground: true } });
  const record = (query.data ?? query.previousData)?.task;
  const isLoaded = Boolean(record);
  useLeaveWhenRefused('task', { id: taskId, error: query.error, isLoaded, isForm: true });
  const finish = useFinishForm();
  const { editOneOffTask, updateTaskToRecurring } = useSaveTask(taskId);
  if (!record) return <LoadingForm title="Edit task" />;

  const task: TranslatedTask = tasksToTask(record);
  const { listId, sectionId } = task;
  const save = (values: TaskFormValues, before: TaskFormValues, isCurrent: IsCurrent) => {
    const isRepeated = repeats(values.when) && values.when.rrule !== before.when.rrule;
    // It lives on as a series, and this form has nothing left to change.
    if (isRepeated) return finish(() => updateTaskToRecurring(values, before));
    return finish(() => editOneOffTask(values, before), isCurrent);
  };
  return (
    <TaskForm
      task={task}
      values={toFormValues(task, { discussionId, listId, sectionId })}
      onSave={save}
      CheckButton={<CompleteButton task={task} fromCalendar={fromCalendar} />}
      DeleteButton={<DeleteTaskButton task={task} />}
    />
  );
}

function useSaveTask(taskId: string) {
  const [editTask] = useEditTaskMutation();
  const [createTaskSchedule] = useCreateTaskScheduleMutation();
  const once = useRetryKeys();
  const saveChanges = useSaveChanges();

  const editOneOffTask = async (values: TaskFormValues, before: TaskFormValues) => {
    const inputs = [taskFormToTaskInput(values), taskFormToTaskInput(before)] as const;
    await saveChanges('task', ...inputs, (taskInput, context) =>
      editTask({ variables: { input: { taskId, taskInput } }, context }),
    );
    Analytics.track('task_edited', { isRecurring: false, instanceOnly: true });
  };
  const updateTaskToRecurring = (values: TaskFormValues, before: TaskFormValues) =>
    once('series', (idempotencyKey) => {
      const origin = { createdFromTaskId: taskId, idempotencyKey };
      const taskScheduleInput = { ...taskFormToTaskScheduleInput(values), ...origin };
      return createTaskSchedule({
        variables: { input: { taskScheduleInput } },
        context: { before: taskFormToTaskScheduleInput(before) },
      });
    });
  return { editOneOffTask, updateTaskToRecurring };
}
