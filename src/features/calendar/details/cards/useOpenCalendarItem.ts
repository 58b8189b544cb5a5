import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useCanOpen } from '@/core/navigation/navigationHelpers';
import type { Routes } from '@/core/navigation/routes';
import { isWebAddress } from '@/core/texts/validation';
import { Source } from '@/graphql/operations.generated';
import { hasOtherApps } from '@/platform/links/canOpenApp';
import { type CalendarItem, isCalendarTask } from '../../items/calendarItem';
import { handleLinkToExternalCalendar } from '../../outsideCalendars/handleLinkToExternalCalendar';

/** Gives what opens an item in its form or in the calendar it comes from; nothing where there is no way. */
export function useOpenCalendarItem() {
  const { navigate } = useNavigation<NavigationProp<Routes>>();
  const canOpen = useCanOpen();

  return (item: CalendarItem): (() => void) | undefined => {
    if (isCalendarTask(item)) {
      if (!canOpen('TaskForm')) return undefined;
      const { id, timeRange, discussion } = item;
      const place = { discussionId: discussion?.id, fromCalendar: true };
      if (!item.isRecurring)
        return () => navigate('TaskForm', { screen: 'EditOneOffTask', params: { taskId: id, ...place } });
      const occurrence = {
        taskScheduleId: id,
        taskScheduleStartISO: (timeRange?.currentOffsetStart ?? timeRange?.start)?.toISOString(),
        taskScheduleOffset: timeRange?.offSet,
      };
      return () => navigate('TaskForm', { screen: 'EditRecurringTask', params: { ...occurrence, ...place } });
    }
    const { id: eventId, source, externalUrl, timeRange } = item;
    if (!source) return undefined;
    if (source !== Source.internal && !hasOtherApps && !isWebAddress(externalUrl ?? '')) return undefined;
    if (source !== Source.internal)
      return () => handleLinkToExternalCalendar({ source, eventStartDate: timeRange.start, externalUrl });
    if (!canOpen('EventForm')) return undefined;
    const isOccurrence = item.type === 'event-schedule';
    const occurrence = isOccurrence && {
      instanceStart: item.occurringOn ?? undefined,
      instanceExDate: timeRange.start.toISOString(),
      isAllDay: timeRange.allDay,
    };
    return () => navigate('EventForm', { screen: 'EditEvent', params: { eventId, ...occurrence } });
  };
}
