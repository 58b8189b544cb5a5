import type { TranslatedTask } from '@/core/dates/taskRecords';
import { TextButton } from '@/design/buttons/TextButton';
import { Box } from '@/design/primitives/Box';
import { TaskStatus } from '@/graphql/operations.generated';
import { useDeleteTask } from './useDeleteTask';

/** What is done can't be deleted from its form. */
export function DeleteTaskButton({ task }: { task: TranslatedTask }) {
  const showDeleteTaskConfirmation = useDeleteTask(task);
  if (task.status === TaskStatus.complete) return null;
  return (
    <Box alignItems="flex-start" paddingVertical="m">
      <TextButton label="Delete task" color="red" onPress={showDeleteTaskConfirmation} />
    </Box>
  );
}
