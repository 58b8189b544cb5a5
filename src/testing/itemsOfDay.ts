import type { CalendarItem } from '@/features/calendar/items/calendarItem';
import type { CalendarDayBuckets } from '@/features/calendar/items/dayBuckets';

const at = (time: string) =>
  new Date(`2027-05-${time.includes(' ') ? time.replace(' ', 'T') : `12T${time}`}`);
/** A person for each letter. */
export const people = (names = '') => [...names].map((id) => ({ id }));

/** "A|09:00-12:00|nm" is an event of n and m, "T|09:00" a to-do. */
function read(text: string): CalendarItem {
  const [name, times = '', who] = text.split('|');
  const [start = '', end] = times.split('-');
  const item = end
    ? {
        type: 'event',
        collaborators: people(who),
        timeRange: { start: at(start), end: at(end), allDay: false },
      }
    : { type: 'task', users: people(who), timeRange: { start: at(start), anytime: false } };
  return { id: name, key: name, name, ...item } as unknown as CalendarItem;
}

/** What has a time on 12 May 2027, filed as the views of the calendar get it. */
export function itemsOfDay(texts: readonly string[]): CalendarDayBuckets {
  const items = texts.map(read);
  return {
    events: {
      '2027-05-12': { allDayEvents: [], scheduledEvents: items.filter(({ type }) => type === 'event') },
    },
    tasks: { '2027-05-12': { allDayTasks: [], scheduledTasks: items.filter(({ type }) => type === 'task') } },
    mealPlans: {},
  } as unknown as CalendarDayBuckets;
}
