import { mergeDateAndTime } from '@/core/dates/clockTimes';
import type { TranslatedCalendarTask } from '@/core/dates/taskRecords';
import { tasksCountByStatus } from '@/core/dates/taskRules';
import { useCanOpen } from '@/core/navigation/navigationHelpers';
import { type CalendarPerson, reactiveCalendarAnchorDay } from '@/core/state/reactiveVariables';
import { getAvatarColorForId } from '@/core/state/settings';
import { Avatar } from '@/design/avatars/Avatar';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { useAddCalendarItem } from '@/features/folders/defaultLists/useAddCalendarItem';
import { AddListItem } from './AddListItem';
import { ListDisplay } from './ListDisplay';
import { TaskItem } from './TaskItem';
import { useOpenCalendarItem } from './useOpenCalendarItem';

interface TasksDisplayProps {
  user: CalendarPerson;
  tasks: readonly TranslatedCalendarTask[];
  startDate: Date | undefined;
  onClose: () => void;
}

/** What somebody has to do on a day. */
export function TasksDisplay({ user, tasks, startDate, onClose }: TasksDisplayProps) {
  const { addTask } = useAddCalendarItem();
  const canAdd = useCanOpen()('TaskForm');
  const openItem = useOpenCalendarItem();
  const { complete, total } = tasksCountByStatus(tasks);
  const name = `${user.firstName ?? ''} ${user.lastName ?? ''}`.trim();
  const add = () => {
    const day = startDate ?? reactiveCalendarAnchorDay();
    addTask({ userIds: [user.id], dateISO: mergeDateAndTime(day, new Date()).toISOString() });
  };
  return (
    <ListDisplay
      onClose={onClose}
      header={
        <>
          <Box variant="basicRow" columnGap="s">
            <Avatar
              variant="medium"
              textVariant="default"
              uri={user.avatarUrl}
              name={name}
              backgroundColor={getAvatarColorForId(user.id)}
            />
            <Box flexShrink={1}>
              <Text fontWeight="bold" numberOfLines={1}>
                {name}
              </Text>
              <Text variant="subtext" color="grey">{`${complete}/${total} tasks completed`}</Text>
            </Box>
          </Box>
          {canAdd && <AddListItem label="Add Task" onPress={add} />}
        </>
      }
    >
      {tasks.map((task) => (
        <TaskItem key={task.key} item={task} date={startDate ?? new Date()} onPress={openItem(task)} />
      ))}
    </ListDisplay>
  );
}
