import { type RouteProp, useRoute } from '@react-navigation/native';
import { localDay } from '@/core/dates/floatingTime';
import type { Routes } from '@/core/navigation/routes';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { useTask } from '@/features/calendar/details/completion/useTask';
import { ChatNavigator } from './ChatNavigator';
import { PlanDiscussionHeader } from './PlanDiscussionHeader';

/** The chat of a folder, opened to talk about one of its to-dos. */
export function TaskDiscussion() {
  const { taskId, instanceStart, externalChatId } = useRoute<RouteProp<Routes, 'TaskDiscussion'>>().params;
  const task = useTask(taskId, instanceStart && localDay(instanceStart));
  useScreenHeader(<PlanDiscussionHeader externalChatId={externalChatId} record={task} />);
  return <ChatNavigator />;
}
