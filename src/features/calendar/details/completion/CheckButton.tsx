import { useRef } from 'react';
import type { TranslatedTask } from '@/core/dates/taskRecords';
import { Analytics } from '@/core/reporting/analytics';
import { wait } from '@/core/timing/wait';
import { Button } from '@/design/buttons/Button';
import { useCompletedNotice } from '@/design/toasts/useCompletedNotice';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import { TaskStatus } from '@/graphql/operations.generated';
import { leaving } from './leaving';
import { TaskStatusIndicator } from './TaskStatusIndicator';
import { useEditCalendarTaskStatus } from './useEditCalendarTaskStatus';
import { useTask } from './useTask';

/** Long enough to see the tick. */
const LEAVING_MS = 500;

interface CheckButtonProps {
  taskId: string;
  colors: { backgroundColor: string };
  /** The day of an occurrence, "yyyy-MM-dd". */
  instanceStart?: string | undefined;
  /** Called half a second after the tap, with whether the change has been saved by then or will be. */
  onComplete?: ((isSaved: Promise<boolean>) => void) | undefined;
}

export function CheckButton({ taskId, colors, instanceStart, onComplete }: CheckButtonProps) {
  const task = useTask(taskId, instanceStart);
  const editStatus = useEditCalendarTaskStatus();
  const sayCompleted = useCompletedNotice();
  const sayNotSaved = useNotSavedNotice();
  const isBusy = useRef(false);
  if (!task) return null;

  const save = async ({ type, status }: TranslatedTask): Promise<boolean> => {
    try {
      await editStatus(task);
    } catch {
      sayNotSaved();
      return false;
    }
    if (status !== TaskStatus.complete) Analytics.track('task_completed', { from: 'calendar' });
    if (type === 'in-memory-task') sayCompleted(task);
    return true;
  };

  const onPress = async () => {
    // A second tap means the same as the first.
    if (isBusy.current) return;
    isBusy.current = true;
    leaving.add(taskId);
    const isSaved = save(task);
    await wait(LEAVING_MS);
    onComplete?.(isSaved);
    // An occurrence that is done leaves; until then it still looks open.
    isBusy.current = (await isSaved) && task.type === 'in-memory-task';
    leaving.delete(taskId);
  };

  return (
    <Button
      accessibilityRole="checkbox"
      accessibilityLabel={task.name ?? undefined}
      aria-checked={task.status === TaskStatus.complete}
      hitSlop={8}
      onPress={onPress}
    >
      <TaskStatusIndicator size={28} taskStatus={task.status} backgroundColor={colors.backgroundColor} />
    </Button>
  );
}
