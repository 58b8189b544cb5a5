import { localDay } from '@/core/dates/floatingTime';
import { useEventQuery, useEventScheduleQuery } from '@/graphql/operations.generated';
import { type EventRecord, instanceOf, NEW_EVENT_ID } from './eventRecord';
import { useLeaveWhenRefused } from './useLeaveWhenRefused';

/** Where an event is found: one day of a series has the id of its series, and starts at a moment of its own. */
export interface EventAddress {
  eventId: string;
  instanceStart?: string | undefined;
  isAllDay?: boolean | undefined;
}

/** An event or one day of a series, while it can be read. */
export function useEventRecord({ eventId, instanceStart, isAllDay }: EventAddress) {
  const isNew = eventId === NEW_EVENT_ID;
  const context = { inBackground: true };
  const single = useEventQuery({
    variables: { id: eventId },
    skip: isNew || instanceStart !== undefined,
    context,
  });
  const series = useEventScheduleQuery({
    variables: {
      id: eventId,
      instanceStart: isAllDay && instanceStart ? localDay(instanceStart) : instanceStart,
    },
    skip: isNew || instanceStart === undefined,
    context,
  });
  // What somebody deletes may still be written in.
  const duty = (series.data ?? series.previousData)?.userFamilyDuty;
  const eventData: EventRecord | undefined =
    (single.data ?? single.previousData)?.dailyPlanItem ??
    (duty && instanceStart ? instanceOf(duty, instanceStart) : undefined);
  return { eventData, error: single.error ?? series.error };
}

/** For the screen of an event: it closes when the event can't be opened. */
export function useEvent(address: EventAddress, isForm = false) {
  const { eventData, error } = useEventRecord(address);
  const id = address.eventId;
  useLeaveWhenRefused('event', { id, error, isLoaded: eventData !== undefined, isForm });
  return { eventData };
}
