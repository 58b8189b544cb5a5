import { type RouteProp, useRoute } from '@react-navigation/native';
import { useRetryKeys } from '@/core/data/useRetryKeys';
import { type TranslatedTask, tasksToTask } from '@/core/dates/taskRecords';
import type { Routes } from '@/core/navigation/routes';
import { Analytics } from '@/core/reporting/analytics';
import type { Press } from '@/design/forms/formMemory';
import { useGoBack } from '@/design/headers/useGoBack';
import {
  useCreateTaskScheduleMutation,
  useEditTaskMutation,
  useTaskQuery,
} from '@/graphql/operations.generated';
import { LoadingForm } from '../../form/LoadingForm';
import { useSaveForm } from '../../form/useFinishForm';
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
  const saveForm = useSaveForm();
  const goBack = useGoBack();
  const { editOneOffTask, updateTaskToRecurring } = useSaveTask(taskId);
  if (!record) return <LoadingForm title="Edit task" />;

  const task: TranslatedTask = tasksToTask(record);
  const { listId, sectionId } = task;
  const save = (press: Press<TaskFormValues>) =>
    saveForm(press, async () => {
      const { values, before } = press;
      const isRepeated = repeats(values.when) && values.when.rrule !== before.when.rrule;
      if (!isRepeated) return editOneOffTask(press);
      await updateTaskToRecurring(press);
      // It lives on as a series, and this form has nothing left to change.
      goBack();
    });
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

  const editOneOffTask = async (press: Press<TaskFormValues>) => {
    await press.send('task', taskFormToTaskInput, (taskInput, context) =>
      editTask({ variables: { input: { taskId, taskInput } }, context }),
    );
    Analytics.track('task_edited', { isRecurring: false, instanceOnly: true });
  };
  const updateTaskToRecurring = ({ values, before }: Press<TaskFormValues>) =>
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
