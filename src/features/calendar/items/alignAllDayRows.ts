import type { CalendarEvent } from './calendarItem';

export type AlignedEvent = CalendarEvent | null;

/** The day's events in the rows that they had the day before; what is new takes the rows left free. */
export function alignWithDayBefore(
  before: readonly AlignedEvent[],
  events: readonly AlignedEvent[],
): AlignedEvent[] {
  const rows: AlignedEvent[] = Array(Math.max(before.length, events.length)).fill(null);
  const rest: AlignedEvent[] = [];
  for (const event of events) {
    const row = before.findIndex((other) => other?.id === event?.id);
    if (row >= 0 && !rows[row]) rows[row] = event;
    else rest.push(event);
  }
  for (const event of rest) {
    const free = rows.indexOf(null);
    if (free < 0) rows.push(event);
    else rows[free] = event;
  }
  return rows;
}

/** An event that goes on keeps its row until a row of the week begins. */
export function alignAllDayRows(
  days: Record<string, { allDayEvents: AlignedEvent[] }>,
  beginsRow: (key: string) => boolean,
): void {
  let before: readonly AlignedEvent[] | undefined;
  for (const key of Object.keys(days).sort()) {
    const day = days[key];
    if (!day) continue;
    if (before && !beginsRow(key)) day.allDayEvents = alignWithDayBefore(before, day.allDayEvents);
    before = day.allDayEvents;
  }
}
