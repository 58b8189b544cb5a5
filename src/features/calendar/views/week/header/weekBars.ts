import { getCalendarEventKeyFromDate } from '@/core/dates/calendarKeys';
import type { TranslatedCalendarTask } from '@/core/dates/taskRecords';
import type { CalendarEvent, CalendarItem } from '../../../items/calendarItem';
import type { ItemBuckets } from '../../../items/dayBuckets';

const ROWS_SHOWN = 3;

/** A row of a day's header: an item that may reach over the next days, or room that another day's bar needs. */
export interface HeaderRow {
  item: CalendarItem | null;
  /** Over how many of the shown days it reaches; none where the bar of an earlier day passes. */
  span: number;
}

function spanOf(event: CalendarEvent, days: readonly string[], index: number, events: ItemBuckets['events']) {
  const isOn = (day?: string) =>
    day !== undefined && events[day]?.allDayEvents.some((other) => other?.key === event.key);
  if (isOn(days[index - 1])) return 0;
  let span = 1;
  while (isOn(days[index + span])) span++;
  return span;
}

/** To-dos stand where events have left rows free, then below them. */
function fillRows(
  events: readonly (CalendarEvent | null)[],
  tasks: readonly TranslatedCalendarTask[],
): (CalendarItem | null)[] {
  const rest = [...tasks];
  return [...events.map((event) => event ?? rest.shift() ?? null), ...rest];
}

/** What the header of a week shows of each day. A bar begins on the first day shown, and covers only such days. */
export function layOutWeekHeader(
  shownDays: readonly Date[],
  { events, tasks }: ItemBuckets,
  rowsShown = ROWS_SHOWN,
) {
  const days = shownDays.map(getCalendarEventKeyFromDate);
  return days.map((day, index) => {
    const dayEvents = events[day]?.allDayEvents ?? [];
    const items = fillRows(dayEvents, tasks[day]?.allDayTasks ?? []);
    const rows = items.slice(0, rowsShown).map((item): HeaderRow => {
      const event = dayEvents.find((other) => other === item);
      return { item, span: event?.multiDay ? spanOf(event, days, index, events) : 1 };
    });
    return { rows, more: items.slice(rowsShown).filter(Boolean).length };
  });
}
