import { isSameDay } from 'date-fns';
import { getCalendarEventKeyFromDate } from '@/core/dates/calendarKeys';
import { mapTasksToUserId } from '@/core/dates/taskRules';
import { type CalendarDetails, reactiveTappedCalendarDetails } from '@/core/state/reactiveVariables';
import { type CalendarItem, getCalendarItemStartAndEndTime } from '../items/calendarItem';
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

const startOf = (item: CalendarItem): Date => getCalendarItemStartAndEndTime(item).start;

/** The same item as it is now, unless it has left its day; of what takes several days the same one. */
function findAgain(old: CalendarItem, items: readonly CalendarItem[]): CalendarItem | undefined {
  const isSame = SERIES.includes(old.type)
    ? ({ key }: CalendarItem) => key === old.key
    : (item: CalendarItem) => item.id === old.id && isSameDay(startOf(item), startOf(old));
  const same = items.filter(isSame);
  return same.find((item) => dayOf(item) === dayOf(old)) ?? same[0];
}

/** All that somebody whose to-dos are open has to do on their day. */
function tasksOf(
  { display, user, startDate }: CalendarDetails,
  { tasks }: CalendarDayBuckets,
): CalendarItem[] {
  if (display !== 'tasks' || !user || !startDate) return [];
  const day = getCalendarEventKeyFromDate(startDate);
  return mapTasksToUserId({ [day]: tasks[day] ?? {} })[user.id] ?? [];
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
  const listed = new Set([...items, ...tasksOf(details, before)].map(({ key }) => key));
  items.push(...tasksOf(details, now).filter(({ key }) => !listed.has(key)));
  if (items.length > 0) reactiveTappedCalendarDetails({ ...details, items });
  else resetCalendarDetails();
}
