import { type RouteProp, useRoute } from '@react-navigation/native';
import { parseISO } from 'date-fns';
import { randomUUID } from 'expo-crypto';
import { useState } from 'react';
import { surely } from '@/core/data/surely';
import { useCurrentUser } from '@/core/data/useCurrentUser';
import { showTab } from '@/core/navigation/navigationHelpers';
import type { Routes } from '@/core/navigation/routes';
import { Analytics } from '@/core/reporting/analytics';
import { reactiveSelectedDay } from '@/core/state/reactiveVariables';
import type { Press } from '@/design/forms/formMemory';
import { isInTabBar } from '@/design/navigation/navigationIcons';
import { ActivityIndicatorScreen } from '@/design/primitives/ActivityIndicatorScreen';
import { useSayGone } from '@/design/toasts/useCloseWhenGone';
import { type StartingDiscussion, useStartingDiscussion } from '@/features/folders/data/folderLookups';
import {
  type AuthenticatedUserInfoFragment,
  useCreateDailyPlanItemMutation,
  useCreateUserFamilyDutyMutation,
} from '@/graphql/operations.generated';
import {
  type EventFormValues,
  eventFormDefaultValues,
  translateEventToFormValues,
} from '../record/eventFormValues';
import {
  translateEventFormOuputToDailyPlanItemInput,
  translateEventFormValuesToUserFamilyDutyInput,
  translateFormValuesToEvent,
} from '../record/eventInputs';
import { EventForm } from './EventForm';
import { useAddedNotice } from './useAddedNotice';
import { useSaveEvent } from './useFinishForm';

type NewEvent = NonNullable<Routes['AddEvent']>;

export function AddEvent() {
  const params = useRoute<RouteProp<Routes, 'AddEvent'>>().params ?? {};
  const { currentUser } = useCurrentUser();
  const folder = useStartingDiscussion(params.externalChatId);
  if (!currentUser) return <ActivityIndicatorScreen backgroundColor="white" />;
  return <NewEventForm {...params} currentUser={currentUser} folder={folder} />;
}

interface Start {
  currentUser: AuthenticatedUserInfoFragment;
  folder: StartingDiscussion | undefined;
}

/** The first values of a new event. */
function startWith({ currentUser, folder }: Start, params: NewEvent) {
  const { date, allDay, listId, userIds = [] } = params;
  const event = eventFormDefaultValues({
    selectedDay: parseISO(date ?? reactiveSelectedDay()),
    isTodayonly: !date,
    allDayEvent: allDay,
    listId,
  });
  const members = (folder?.users ?? []).map(({ id }) => id).filter((id) => userIds.includes(id));
  const invited = [...new Set([...members, currentUser.id])];
  return { event, values: translateEventToFormValues(event, { folderId: folder?.id, userIds: invited }) };
}

function NewEventForm({ currentUser, folder, ...params }: NewEvent & Start) {
  const [{ event, values }] = useState(() => startWith({ currentUser, folder }, params));
  const addEvent = useAddEvent(params.from);
  const saveEvent = useSaveEvent();
  const sayAdded = useAddedNotice();
  const sayGone = useSayGone();

  const save = (press: Press<EventFormValues>) =>
    saveEvent(press, async () => {
      // Nobody gets an answer about what others have deleted since a first try.
      if (!(await addEvent(press.values))) sayGone();
      else if (params.showToastOnAdd)
        sayAdded({
          icon: 'BottomNavCalendar',
          title: 'Event was added',
          link: isInTabBar('Calendar')
            ? { text: 'View calendar', onPress: () => showTab('Calendar') }
            : undefined,
        });
    });
  return <EventForm event={event} address={{ eventId: event.id }} values={values} onSave={save} />;
}

function useAddEvent(from: string | undefined) {
  const [createItem] = useCreateDailyPlanItemMutation();
  const [createSeries] = useCreateUserFamilyDutyMutation();
  // The same for each attempt, so that none is stored twice.
  const [idempotencyKey] = useState(randomUUID);
  return async (values: EventFormValues) => {
    const event = translateFormValuesToEvent(values);
    const numberOfExternalInvites = event.externalAttendees.length;
    if (event.rrule) {
      const userFamilyDutyInput = { ...translateEventFormValuesToUserFamilyDutyInput(event), idempotencyKey };
      const { data } = await surely(() => createSeries({ variables: { input: { userFamilyDutyInput } } }));
      const id = data?.createUserFamilyDuty?.userFamilyDuty?.id;
      Analytics.track('create_event', { id, type: 'event-schedule', numberOfExternalInvites, from });
      return id;
    }
    const dailyPlanItemInput = { ...translateEventFormOuputToDailyPlanItemInput(event), idempotencyKey };
    const { data } = await surely(() => createItem({ variables: { input: { dailyPlanItemInput } } }));
    const id = data?.createDailyPlanItem?.dailyPlanItem?.id;
    Analytics.track('create_event', { id, type: 'event', numberOfExternalInvites, from });
    return id;
  };
}
