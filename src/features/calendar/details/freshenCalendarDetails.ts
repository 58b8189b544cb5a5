import { reactiveTappedCalendarDetails } from '@/core/state/reactiveVariables';
import type { CalendarItem } from '../items/calendarItem';
import type { CalendarDayBuckets } from '../items/dayBuckets';
import { leaving } from './completion/leaving';
import { resetCalendarDetails } from './useCalendarDetails';

const SERIES = ['event-schedule', 'in-memory-task'];

const itemsOf = ({ events, tasks }: CalendarDayBuckets): CalendarItem[] =>
  [
    ...Object.values(events).flatMap((day) => [...day.allDayEvents, ...day.scheduledEvents]),
    ...Object.values(tasks).flatMap((day) => [...day.allDayTasks, ...day.scheduledTasks]),
  ].filter((item) => item !== null);

const dayOf = (item: CalendarItem) => ('multiDay' in item ? item.multiDay?.daysRemaining : undefined);

/** The same item as it is now: of a series the same occurrence, and the same day of what takes several. */
function findAgain(old: CalendarItem, items: readonly CalendarItem[]): CalendarItem | undefined {
  const same = items.filter(
    ({ id, key }) => id === old.id && (key === old.key || !SERIES.includes(old.type)),
  );
  return same.find((item) => dayOf(item) === dayOf(old)) ?? same[0];
}

/** The open details sheet follows what has changed in a view, and closes when nothing is left to show. */
export function freshenCalendarDetails(before: CalendarDayBuckets, now: CalendarDayBuckets): void {
  const details = reactiveTappedCalendarDetails();
  if (!details.items?.length || details.display === 'meal-plan') return;
  const [known, current] = [itemsOf(before), itemsOf(now)];
  const isGone = (item: CalendarItem) => !leaving.has(item.id) && findAgain(item, known) !== undefined;
  const items = (details.items as readonly CalendarItem[]).flatMap(
    (item) => findAgain(item, current) ?? (isGone(item) ? [] : item),
  );
  if (items.length > 0) reactiveTappedCalendarDetails({ ...details, items });
  else resetCalendarDetails();
}
