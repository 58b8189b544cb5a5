import { type RouteProp, useRoute } from '@react-navigation/native';
import type { Routes } from '@/core/navigation/routes';
import { useTaskScheduleQuery } from '@/graphql/operations.generated';
import { LoadingForm } from '../../form/LoadingForm';
import { useLeaveWhenRefused } from '../../record/useLeaveWhenRefused';
import { TaskForm } from '../TaskForm';
import { toFormValues } from '../taskFormValues';
import { CompleteButton } from './CompleteButton';
import { DeleteTaskButton } from './DeleteTaskButton';
import { isLeftOut, occurrenceOn } from './occurrence';
import { useEditRecurringTask } from './useEditRecurringTask';

/** One occurrence of a repeating to-do. */
export function EditRecurringTask() {
  const { params } = useRoute<RouteProp<Routes, 'EditRecurringTask'>>();
  const { taskScheduleId, taskScheduleStartISO, discussionId, fromCalendar = false } = params;
  const { data, previousData, error } = useTaskScheduleQuery({
    variables: { id: taskScheduleId },
    context: { inBackground: true },
  });
  const schedule = (data ?? previousData)?.taskSchedule;
  const task = schedule ? occurrenceOn(schedule, taskScheduleStartISO) : undefined;
  useLeaveWhenRefused('task', { id: taskScheduleId, error, isLoaded: task !== undefined, isForm: true });
  const save = useEditRecurringTask(task);
  if (!schedule || !task) return <LoadingForm title="Edit task" />;

  const { listId, sectionId } = task;
  return (
    <TaskForm
      task={task}
      values={toFormValues(task, { discussionId, listId, sectionId })}
      onSave={save}
      CheckButton={
        <CompleteButton task={task} fromCalendar={fromCalendar} isLeftOut={isLeftOut(schedule, task)} />
      }
      DeleteButton={<DeleteTaskButton task={task} />}
    />
  );
}
