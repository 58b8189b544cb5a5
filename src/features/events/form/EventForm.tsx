import { type ReactNode, useRef } from 'react';
import { useController, useFormContext, useWatch } from 'react-hook-form';
import { mixed, object, string } from 'yup';
import { useCurrentUser } from '@/core/data/useCurrentUser';
import { FormFieldGroup } from '@/design/forms/FormFieldGroup';
import type { Press } from '@/design/forms/formMemory';
import { NotesField } from '@/design/forms/NotesField';
import { AttendeesField } from '../attendees/AttendeesField';
import { peopleInFolder } from '../attendees/candidates';
import { CustomNotificationField } from '../fields/CustomNotificationField';
import { GooglePlacesField } from '../fields/GooglePlacesField';
import { ListField, useHasLists } from '../fields/ListField';
import { TopicField } from '../fields/TopicField';
import type { EventFormValues, EventTimes } from '../record/eventFormValues';
import { translateFormValuesToEvent } from '../record/eventInputs';
import { type EventRecord, NEW_EVENT_ID } from '../record/eventRecord';
import { endsBeforeStart } from '../record/eventTimes';
import type { EventAddress } from '../record/useEvent';
import { EventTimeFields } from './EventTimeFields';
import { ItemForm } from './ItemForm';
import { mergeEventTimes } from './mergeTimes';

const validationSchema = object({
  name: string().trim().required('Name is required'),
  when: mixed<EventTimes>().test(
    'order',
    '* Start time must be prior to end time',
    (times) => !times || !endsBeforeStart(times),
  ),
});

interface EventFormProps {
  event: EventRecord;
  address: EventAddress;
  values: EventFormValues;
  onSave: (press: Press<EventFormValues>) => unknown;
  FooterComponent?: ReactNode;
}

/** The form of an event, new or not. */
export function EventForm({ event, address, values, onSave, FooterComponent }: EventFormProps) {
  const isNew = event.id === NEW_EVENT_ID;
  return (
    <ItemForm
      values={values}
      isNew={isNew}
      toInput={translateFormValuesToEvent}
      mergeTimes={mergeEventTimes}
      validationSchema={validationSchema}
      title={isNew ? 'New Event' : 'Edit Event'}
      saveButtonLabel={isNew ? 'Add' : 'Save'}
      onSave={onSave}
    >
      <EventFields event={event} address={address} />
      {FooterComponent}
    </ItemForm>
  );
}

type EventFieldsProps = Pick<EventFormProps, 'event' | 'address'>;

function EventFields({ event, address }: EventFieldsProps) {
  const { getValues, setValue } = useFormContext<EventFormValues>();
  const folderId = useWatch<EventFormValues, 'createdFromDiscussionId'>({ name: 'createdFromDiscussionId' });
  const hasLists = useHasLists('EventList', folderId);
  const { start } = useController<EventFormValues, 'when'>({ name: 'when' }).field.value;
  const { currentUser } = useCurrentUser();
  const arePeopleChosen = useRef(false);

  const followFolder = (id: string) => {
    const folder = currentUser?.discussions?.find((other) => other.id === id);
    if (folder && !arePeopleChosen.current)
      setValue('userIds', peopleInFolder(folder, getValues('userIds')), { shouldDirty: true });
  };
  return (
    <>
      <EventTimeFields series={event.userFamilyDuty} />
      <FormFieldGroup>
        <AttendeesField
          event={event}
          address={address}
          folderId={folderId}
          onPick={() => {
            arePeopleChosen.current = true;
          }}
        />
        <TopicField listType="EventList" hasColor onChoose={followFolder} />
        {folderId && hasLists && <ListField name="listId" discussionId={folderId} listType="EventList" />}
      </FormFieldGroup>
      <FormFieldGroup>
        {start && <CustomNotificationField startTime={start} />}
        <GooglePlacesField name="location" />
        <NotesField name="description" />
      </FormFieldGroup>
    </>
  );
}
