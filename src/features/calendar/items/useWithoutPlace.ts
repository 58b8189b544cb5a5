import { useAllDiscussionUsers } from '@/core/data/useAllDiscussionUsers';
import { useReactiveSettings } from '@/core/state/settings';
import { type CalendarItem, getCalendarScheduleItemCollaborators } from './calendarItem';
import type { ItemBuckets } from './dayBuckets';

/**
 * For views with a place for each person: what is nobody's, or only of people who have no place there, stands above all
 * places, whatever its time.
 */
export function useWithoutPlace({ events, tasks }: ItemBuckets): ItemBuckets {
  const { allDiscussionUsers: family, isLoading } = useAllDiscussionUsers();
  const { excludedPeople } = useReactiveSettings('calendar');
  const places = new Set(family.map(({ id }) => id).filter((id) => !excludedPeople.includes(id)));
  const hasNoPlace = (item: CalendarItem) => {
    const people = getCalendarScheduleItemCollaborators(item) ?? [];
    return people.length === 0 || !(isLoading || people.some(({ id }) => places.has(id)));
  };
  const lift = <Day>(days: Record<string, Day>, liftIn: (day: Day) => Day) =>
    Object.fromEntries(Object.entries(days).map(([key, day]) => [key, liftIn(day)]));
  return {
    events: lift(events, ({ allDayEvents, scheduledEvents }) => ({
      allDayEvents: [...allDayEvents, ...scheduledEvents.filter(hasNoPlace)],
      scheduledEvents,
    })),
    tasks: lift(tasks, ({ allDayTasks, scheduledTasks }) => ({
      allDayTasks: [...allDayTasks, ...scheduledTasks.filter(hasNoPlace)],
      scheduledTasks,
    })),
  };
}
