import { reactiveTappedCalendarDetails } from '@/core/state/reactiveVariables';
import type { CalendarItem } from '../items/calendarItem';
import type { CalendarDayBuckets } from '../items/dayBuckets';

const SERIES = ['event-schedule', 'in-memory-task'];

const dayOf = (item: CalendarItem) => ('multiDay' in item ? item.multiDay?.daysRemaining : undefined);

/** The same item as it is now: of a series the same occurrence, and the same day of what takes several. */
function findAgain(old: CalendarItem, items: readonly CalendarItem[]): CalendarItem | undefined {
  const same = items.filter(
    ({ id, key }) => id === old.id && (key === old.key || !SERIES.includes(old.type)),
  );
  return same.find((item) => dayOf(item) === dayOf(old)) ?? same[0];
}

/** The open details sheet follows what has changed in the meantime. */
export function freshenCalendarDetails({ events, tasks }: CalendarDayBuckets): void {
  const details = reactiveTappedCalendarDetails();
  if (!details.items || details.display === 'meal-plan') return;
  const items = [
    ...Object.values(events).flatMap((day) => [...day.allDayEvents, ...day.scheduledEvents]),
    ...Object.values(tasks).flatMap((day) => [...day.allDayTasks, ...day.scheduledTasks]),
  ].filter((item) => item !== null);
  reactiveTappedCalendarDetails({
    ...details,
    items: (details.items as readonly CalendarItem[]).map((item) => findAgain(item, items) ?? item),
  });
}
