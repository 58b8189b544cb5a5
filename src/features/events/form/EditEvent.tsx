import { type RouteProp, useRoute } from '@react-navigation/native';
import type { Routes } from '@/core/navigation/routes';
import { TextButton } from '@/design/buttons/TextButton';
import { useOptionsMenu } from '@/design/menus/useOptionsMenu';
import { Box } from '@/design/primitives/Box';
import { translateEventToFormValues } from '../record/eventFormValues';
import { useEvent } from '../record/useEvent';
import { EventForm } from './EventForm';
import { LoadingForm } from './LoadingForm';
import { deleteEventSubtitle, useDeleteEvent } from './useDeleteEvent';
import { editEventPrompt, useEditEvent } from './useEditEvent';

export function EditEvent() {
  const { eventId, instanceStart, isAllDay } = useRoute<RouteProp<Routes, 'EditEvent'>>().params;
  const address = { eventId, instanceStart, isAllDay };
  const { eventData } = useEvent(address, true);
  const editEventActions = useEditEvent();
  const deleteEventActions = useDeleteEvent();
  const [SaveMenu, showSaveMenu] = useOptionsMenu('modal');
  const [DeleteMenu, showDeleteMenu] = useOptionsMenu('modal');
  if (!eventData) return <LoadingForm title="Edit Event" />;
  return (
    <>
      <EventForm
        event={eventData}
        address={address}
        values={translateEventToFormValues(eventData)}
        onSave={(press) => showSaveMenu({ options: editEventActions(eventData, press) })}
        FooterComponent={
          <Box alignItems="flex-start" paddingVertical="m">
            <TextButton
              label="Delete event"
              color="destructive"
              onPress={() => showDeleteMenu({ options: deleteEventActions(eventData) })}
            />
          </Box>
        }
      />
      <SaveMenu title={editEventPrompt} />
      <DeleteMenu type="confirm" subtitle={deleteEventSubtitle} />
    </>
  );
}
