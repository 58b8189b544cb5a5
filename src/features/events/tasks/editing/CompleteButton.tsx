import { useRef, useState } from 'react';
import type { TranslatedTask } from '@/core/dates/taskRecords';
import { Analytics } from '@/core/reporting/analytics';
import { wait } from '@/core/timing/wait';
import { useGoBack } from '@/design/headers/useGoBack';
import { useNotificationContext } from '@/design/toasts/NotificationContext';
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

/** Ticks the to-do of a form, or opens it again. */
export function CompleteButton({ task, fromCalendar }: CompleteButtonProps) {
  const editTaskStatus = useEditTaskStatus('TaskList');
  const goBack = useGoBack();
  const { notify } = useNotificationContext();
  const sayNotSaved = useNotSavedNotice();
  const [status, setStatus] = useState(task.status);
  const isBusy = useRef(false);
  const wasComplete = task.status === TaskStatus.complete;

  const flip = (from: TaskStatus | null) => {
    const { occurringOn, startDate } = instanceDatesOf(task);
    return editTaskStatus(
      { ...task, status: from },
      task.listId ?? '',
      !fromCalendar,
      occurringOn,
      startDate,
    );
  };
  const complete = async () => {
    setStatus(wasComplete ? TaskStatus.pending : TaskStatus.complete);
    try {
      await flip(task.status);
    } catch {
      setStatus(task.status);
      sayNotSaved();
      return;
    }
    if (!wasComplete) {
      Analytics.track('task_completed', { from: 'form' });
      notify({
        icon: 'CheckCircleFilled',
        iconColor: 'white',
        textColor: 'white',
        title: 'Marked complete:',
        description: task.name ?? undefined,
        reactionButtonLabel: 'Undo',
        reaction: () => void flip(TaskStatus.complete).catch(sayNotSaved),
      });
    }
    await wait(CLOSING_MS);
    goBack();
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
