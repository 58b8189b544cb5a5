import type {
  EventCalendarFragment,
  EventReminderFragment,
  EventScheduleCalendarFragment,
  EventScheduleReminderFragment,
} from '@/graphql/operations.generated';
import { nextOccurrences } from './eventOccurrences';
import {
  addMinutes,
  floatingDay,
  MINUTE,
  seriesOffset,
  startOfLocalDay,
  utcToTimeZoneOffset,
} from './floatingTime';

export interface CalendarTimeRange {
  start: Date;
  /** Left out when the event ends as it starts. */
  end?: Date;
  allDay: boolean;
  /** Of an occurrence: its series' first zone offset, and the times that this zone has for it today. */
  offSet?: number;
  currentOffsetStart?: Date;
  currentOffsetEnd?: Date;
}

type PlanItem = EventCalendarFragment;
type FamilyDuty = EventScheduleCalendarFragment;

export interface TranslatedCalendarEvent
  extends Pick<
    PlanItem,
    | 'id'
    | 'name'
    | 'createdFrom'
    | 'source'
    | 'occurringOn'
    | 'description'
    | 'notifyType'
    | 'minutesBefore'
    | 'location'
  > {
  type: 'event' | 'event-schedule';
  key: string;
  timeRange: CalendarTimeRange;
  collaborators: PlanItem['collaborators'] | FamilyDuty['collaboratingUsers'];
  externalUrl?: string;
  background?: string;
  emoji?: string;
  rrule?: string | null;
}

/** What a plan item without a date carries. */
export const EVENTLESS_DATE_FOR_BACKWARDS_COMPATIBILITY = '2000-01-01T00:00:00Z';

export const isScheduledEvent = (occurringOn?: string | null): occurringOn is string =>
  Boolean(occurringOn) && occurringOn !== EVENTLESS_DATE_FOR_BACKWARDS_COMPATIBILITY;

const unlessEqual = (end: Date | undefined, start: Date) =>
  end?.getTime() === start.getTime() ? undefined : end;

type PlanItemTimes = Pick<EventReminderFragment, 'occurringOn' | 'endingOn' | 'startDate' | 'endDate'>;

export function timeRangeForPlanItem({
  occurringOn,
  endingOn,
  startDate,
  endDate,
}: PlanItemTimes): CalendarTimeRange {
  const allDay = Boolean(startDate && endDate);
  const start = startDate && endDate ? startOfLocalDay(startDate) : new Date(occurringOn ?? Number.NaN);
  const lastSecond = () => new Date(startOfLocalDay(endDate as string).getTime() - 1000);
  const end = allDay ? lastSecond() : endingOn ? new Date(endingOn) : undefined;
  return { start, end: unlessEqual(end, start), allDay };
}

export function buildTimeRangeForRecurring(
  occurrence: Date,
  duration: number,
  offSet: number,
  allDay: boolean,
): CalendarTimeRange {
  const start = addMinutes(occurrence, offSet);
  const end = addMinutes(start, duration);
  const [currentOffsetStart, wallEnd] = [start, end].map((time) => utcToTimeZoneOffset(time, offSet)) as [
    Date,
    Date,
  ];
  // A start that is skipped as the clocks change may pass its end.
  const currentOffsetEnd = wallEnd > currentOffsetStart ? wallEnd : addMinutes(currentOffsetStart, duration);
  return { start, end: unlessEqual(end, start), allDay, offSet, currentOffsetStart, currentOffsetEnd };
}

export const planItemToEvent = (item: PlanItem): TranslatedCalendarEvent => ({
  type: 'event',
  id: item.id,
  key: `event-${item.id}-${item.occurringOn}`,
  timeRange: timeRangeForPlanItem(item),
  name: item.name,
  createdFrom: item.createdFrom,
  source: item.source,
  collaborators: item.collaborators,
  occurringOn: item.occurringOn,
  externalUrl: item.externalUrl ?? undefined,
  background: item.background ?? undefined,
  emoji: item.emoji ?? undefined,
  description: item.description,
  notifyType: item.notifyType,
  minutesBefore: item.minutesBefore,
  location: item.location,
});

function durationOf(duty: EventScheduleReminderFragment | FamilyDuty): number {
  const { originalOccurringOn, originalEndingOn, originalStartDate, originalEndDate } = duty;
  // Whole days are as long in floating time, also when the clock changed on the first of them.
  if (originalStartDate && originalEndDate)
    return (floatingDay(originalEndDate).getTime() - floatingDay(originalStartDate).getTime()) / MINUTE - 1;
  if (!originalOccurringOn || !originalEndingOn) return 0;
  return Math.trunc((Date.parse(originalEndingOn) - Date.parse(originalOccurringOn)) / MINUTE);
}

/** The occurrences of a series that touch the given days, each with its time range. */
export function familyDutyToEventSetup(
  duty: EventScheduleReminderFragment | FamilyDuty,
  startDay: string,
  days?: number,
): { occurrence: Date; timeRange: CalendarTimeRange }[] {
  const { originalOccurringOn, originalStartDate, originalEndDate, rrule, exdates } = duty;
  const duration = durationOf(duty);
  const offset = seriesOffset(duty);
  const allDay = Boolean(originalStartDate && originalEndDate);
  return nextOccurrences(
    originalOccurringOn,
    rrule ?? '',
    exdates,
    originalStartDate,
    startDay,
    days,
    duration,
  ).map((occurrence) => ({
    occurrence,
    timeRange: buildTimeRangeForRecurring(occurrence, duration, offset, allDay),
  }));
}

export const familyDutyToEvent = (
  duty: FamilyDuty,
  occurrence: Date,
  timeRange: CalendarTimeRange,
): TranslatedCalendarEvent => ({
  type: 'event-schedule',
  id: duty.id,
  key: `event-schedule-${duty.id}-${occurrence.toISOString()}`,
  timeRange,
  name: duty.name,
  createdFrom: duty.createdFrom,
  source: duty.source,
  collaborators: duty.collaboratingUsers,
  occurringOn: (timeRange.currentOffsetStart ?? timeRange.start).toISOString(),
  externalUrl: duty.externalUrl ?? undefined,
  background: duty.background ?? undefined,
  emoji: duty.emoji ?? undefined,
  description: duty.description,
  notifyType: duty.notifyType,
  minutesBefore: duty.minutesBefore,
  location: duty.location,
  rrule: duty.rrule,
});

/** One-off events and the occurrences of series that touch the days from `startDay` on, one day by default. */
export const translateEvents = (
  planItems: readonly PlanItem[] = [],
  familyDuties: readonly FamilyDuty[] = [],
  startDay: string,
  days?: number,
): TranslatedCalendarEvent[] => [
  ...planItems.filter((item) => isScheduledEvent(item.occurringOn)).map(planItemToEvent),
  ...familyDuties.flatMap((duty) =>
    familyDutyToEventSetup(duty, startDay, days).map(({ occurrence, timeRange }) =>
      familyDutyToEvent(duty, occurrence, timeRange),
    ),
  ),
];
