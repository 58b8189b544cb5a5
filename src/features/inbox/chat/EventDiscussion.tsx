import { type RouteProp, useRoute } from '@react-navigation/native';
import type { Routes } from '@/core/navigation/routes';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { useEvent } from '@/features/events/record/useEvent';
import { ChatNavigator } from './ChatNavigator';
import { PlanDiscussionHeader } from './PlanDiscussionHeader';

/** The chat of a folder, opened to talk about one of its events. */
export function EventDiscussion() {
  const { eventId, instanceStart, externalChatId } = useRoute<RouteProp<Routes, 'EventDiscussion'>>().params;
  const { eventData } = useEvent({ eventId, instanceStart });
  useScreenHeader(<PlanDiscussionHeader externalChatId={externalChatId} record={eventData} />);
  return <ChatNavigator />;
}
