import { useRef, useState } from 'react';
import { useFormContext } from 'react-hook-form';
import type { TranslatedTask } from '@/core/dates/taskRecords';
import { Analytics } from '@/core/reporting/analytics';
import { wait } from '@/core/timing/wait';
import { useGoBack } from '@/design/headers/useGoBack';
import { useCompletedNotice } from '@/design/toasts/useCompletedNotice';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import { CheckListButton } from '@/features/lists/listItem/CheckListButton';
import { useEditTaskStatus } from '@/features/lists/listItem/useEditTaskStatus';
import { TaskStatus } from '@/graphql/operations.generated';
import { instanceDatesOf } from './occurrence';

/** Long enough to see the tick before the form closes. */
const CLOSING_MS = 500;

interface CompleteButtonProps {
  task: TranslatedTask;
  /** Not from a list, whose row would have to go. */
  fromCalendar: boolean;
}

/** Ticks the to-do of a form, or opens it again, and closes the form unless something in it isn't saved yet. */
export function CompleteButton({ task, fromCalendar }: CompleteButtonProps) {
  const editTaskStatus = useEditTaskStatus('TaskList');
  const goBack = useGoBack();
  const sayCompleted = useCompletedNotice();
  const sayNotSaved = useNotSavedNotice();
  const { getValues, getFieldState } = useFormContext();
  const [status, setStatus] = useState(task.status);
  const isBusy = useRef(false);

  const flip = async (from: TaskStatus | null) => {
    const { occurringOn, startDate } = instanceDatesOf(task);
    setStatus(from === TaskStatus.complete ? TaskStatus.pending : TaskStatus.complete);
    try {
      await editTaskStatus(
        { ...task, status: from },
        task.listId ?? '',
        !fromCalendar,
        occurringOn,
        startDate,
      );
      return true;
    } catch (error) {
      setStatus(from);
      sayNotSaved(error);
      return false;
    }
  };
  const complete = async () => {
    if (!(await flip(status))) return;
    if (status !== TaskStatus.complete) {
      Analytics.track('task_completed', { from: 'form' });
      sayCompleted(task, () => void flip(TaskStatus.complete));
    }
    await wait(CLOSING_MS);
    const isChanged = Object.keys(getValues()).some((name) => getFieldState(name).isDirty);
    if (!isChanged) goBack();
  };
  const press = async () => {
    if (isBusy.current) return;
    isBusy.current = true;
    await complete();
    isBusy.current = false;
  };
  return (
    <CheckListButton
      variant="circle"
      accessibilityLabel="Complete"
      isSelected={status === TaskStatus.complete}
      onPress={press}
    />
  );
}
