import { useCanOpen } from '@/core/navigation/navigationHelpers';
import { TextButton } from '@/design/buttons/TextButton';
import { getAddEventFormParams } from '@/features/folders/defaultLists/addEventFormParams';
import { useAddCalendarItem } from '@/features/folders/defaultLists/useAddCalendarItem';

/** Adds an event for one person. */
export function AddEventButton({ userId }: { userId: string }) {
  const { addEvent } = useAddCalendarItem();
  if (!useCanOpen()('EventForm')) return null;
  return (
    <TextButton
      label="Add event"
      labelVariant="subtext"
      fontWeight="medium"
      alignItems="flex-start"
      padding="s"
      backgroundColor="whiteDarkest"
      borderRadius="calendarScheduleItem"
      onPress={() => addEvent({ ...getAddEventFormParams('Calendar'), userIds: [userId] })}
    />
  );
}
