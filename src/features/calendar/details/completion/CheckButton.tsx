import { Analytics } from '@/core/reporting/analytics';
import { wait } from '@/core/timing/wait';
import { Button } from '@/design/buttons/Button';
import { useCompletedNotice } from '@/design/toasts/useCompletedNotice';
import { isDoubleTap } from '@/features/tools/ticks/ticks';
import { useTickedStatus } from '@/features/tools/ticks/useTickedStatus';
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
  /** Called half a second after the tap. */
  onComplete?: (() => void) | undefined;
}

export function CheckButton({ taskId, colors, instanceStart, onComplete }: CheckButtonProps) {
  const task = useTask(taskId, instanceStart);
  const status = useTickedStatus({ key: task?.key ?? '', status: task?.status });
  const editStatus = useEditCalendarTaskStatus();
  const sayCompleted = useCompletedNotice();
  if (!task) return null;

  const save = async () => {
    if (!(await editStatus({ ...task, status }))) return;
    if (status !== TaskStatus.complete) Analytics.track('task_completed', { from: 'calendar' });
    if (task.type === 'in-memory-task') sayCompleted(task);
  };
  const onPress = async () => {
    if (isDoubleTap(task.key)) return;
    save();
    leaving.add(taskId);
    await wait(LEAVING_MS);
    onComplete?.();
    leaving.delete(taskId);
  };

  return (
    <Button
      accessibilityRole="checkbox"
      accessibilityLabel={task.name ?? undefined}
      aria-checked={status === TaskStatus.complete}
      hitSlop={8}
      onPress={onPress}
    >
      <TaskStatusIndicator size={28} taskStatus={status} backgroundColor={colors.backgroundColor} />
    </Button>
  );
}
