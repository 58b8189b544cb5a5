import type { EventReminderFragment, EventScheduleReminderFragment } from '@/graphql/operations.generated';
import {
  type CalendarTimeRange,
  familyDutyToEventSetup,
  isScheduledEvent,
  timeRangeForPlanItem,
} from './eventRecords';

export interface EventReminderRow
  extends Pick<EventReminderFragment, 'name' | 'listId' | 'createdFrom' | 'minutesBefore'> {
  timeRange: CalendarTimeRange;
  emoji?: string;
  occurringOn?: string;
}

const common = ({
  name,
  listId,
  createdFrom,
  minutesBefore,
  emoji,
}: EventReminderFragment | EventScheduleReminderFragment) => ({
  name,
  listId,
  createdFrom,
  minutesBefore,
  emoji: emoji ?? undefined,
});

export const planItemToEventForReminder = (item: EventReminderFragment): EventReminderRow => ({
  ...common(item),
  timeRange: timeRangeForPlanItem(item),
});

export const familyDutyToEventReminder = (
  duty: EventScheduleReminderFragment,
  timeRange: CalendarTimeRange,
): EventReminderRow => ({
  ...common(duty),
  timeRange,
  occurringOn: (timeRange.currentOffsetStart ?? timeRange.start).toISOString(),
});

/** The same events as `translateEvents` gives, with what a reminder needs. */
export const translateEventsForReminders = (
  planItems: readonly EventReminderFragment[] = [],
  familyDuties: readonly EventScheduleReminderFragment[] = [],
  startDay: string,
  days?: number,
): EventReminderRow[] => [
  ...planItems.filter((item) => isScheduledEvent(item.occurringOn)).map(planItemToEventForReminder),
  ...familyDuties.flatMap((duty) =>
    familyDutyToEventSetup(duty, startDay, days).map(({ timeRange }) =>
      familyDutyToEventReminder(duty, timeRange),
    ),
  ),
];
