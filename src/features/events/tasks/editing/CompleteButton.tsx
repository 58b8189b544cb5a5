import { useState } from 'react';
import { useFormContext } from 'react-hook-form';
import type { TranslatedTask } from '@/core/dates/taskRecords';
import { Analytics } from '@/core/reporting/analytics';
import { wait } from '@/core/timing/wait';
import { useGoBack } from '@/design/headers/useGoBack';
import { useCompletedNotice } from '@/design/toasts/useCompletedNotice';
import { CheckListButton } from '@/features/lists/listItem/CheckListButton';
import { useEditTaskStatus } from '@/features/lists/listItem/useEditTaskStatus';
import { isDoubleTap } from '@/features/tools/ticks/ticks';
import { useTickedStatus } from '@/features/tools/ticks/useTickedStatus';
import { TaskStatus } from '@/graphql/operations.generated';
import { instanceDatesOf } from './occurrence';

/** Long enough to see the tick before the form closes. */
const CLOSING_MS = 500;

interface CompleteButtonProps {
  task: TranslatedTask;
  /** Not from a list, whose row would have to go. */
  fromCalendar: boolean;
  /** Of a series, when the day isn't open there any more. */
  isLeftOut?: boolean;
}

/** Ticks the to-do of a form, or opens it again, and closes the form unless something in it isn't saved yet. */
export function CompleteButton({ task, fromCalendar, isLeftOut = false }: CompleteButtonProps) {
  const editTaskStatus = useEditTaskStatus('TaskList');
  const goBack = useGoBack();
  const sayCompleted = useCompletedNotice();
  const { getValues, getFieldState } = useFormContext();
  const [isTickedHere, setTickedHere] = useState(false);
  const status = useTickedStatus(isLeftOut ? { ...task, status: TaskStatus.complete } : task, true);
  if (isLeftOut && !isTickedHere) return null;

  const flip = (from: TaskStatus) => {
    const { occurringOn, startDate } = instanceDatesOf(task);
    const evict = from === TaskStatus.pending && !fromCalendar;
    return editTaskStatus({ ...task, status: from }, task.listId ?? '', evict, occurringOn, startDate);
  };
  const save = async () => {
    if (!(await flip(status)) || status === TaskStatus.complete) return;
    Analytics.track('task_completed', { from: 'form' });
    sayCompleted(task, () => void flip(TaskStatus.complete));
  };
  const press = async () => {
    if (isDoubleTap(task.key)) return;
    setTickedHere(true);
    save();
    await wait(CLOSING_MS);
    const isChanged = Object.keys(getValues()).some((name) => getFieldState(name).isDirty);
    if (!isChanged) goBack();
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
