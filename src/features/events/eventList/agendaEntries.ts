import type { AgendaListItem } from '@/core/dates/agendaRows';
import { getClosestHalfHour, mergeDateAndTime } from '@/core/dates/clockTimes';
import type { EventListItemDataFragment } from '@/graphql/operations.generated';

export type EventItem = EventListItemDataFragment;
export type AgendaItem = AgendaListItem<EventItem>;

interface Heading {
  kind: 'heading';
  key: string;
  text: string;
  /** When a new event begins that is added here. */
  date?: string | undefined;
  isPast: boolean;
}

interface Row {
  kind: 'row';
  key: string;
  item: EventItem | AgendaItem;
  isPast: boolean;
}

export type AgendaEntry = Heading | Row;

export const HEADING_HEIGHT = 48;
export const ROW_HEIGHT = 68;

export const isAgendaItem = (item: EventItem | AgendaItem): item is AgendaItem => 'uuid' in item;

function headingOf({ uuid, is, formatted }: AgendaItem): Heading {
  const start = new Date(formatted.instance.startDate.utc);
  const date = is.allDay ? mergeDateAndTime(start, getClosestHalfHour()) : start;
  return {
    kind: 'heading',
    key: `day-${uuid}`,
    text: formatted.day.fullDayAndMonth,
    date: date.toISOString(),
    isPast: is.past,
  };
}

/** The agenda from top to bottom: what has no date, then day after day. */
export function agendaEntries(
  scheduled: readonly AgendaItem[],
  unscheduled: readonly EventItem[],
): AgendaEntry[] {
  const undated: AgendaEntry[] = unscheduled.map((item) => ({
    kind: 'row',
    key: item.key,
    item: { ...item, emoji: item.emoji || '✏️' },
    isPast: false,
  }));
  if (undated.length > 0)
    undated.unshift({ kind: 'heading', key: 'undated', text: 'Unscheduled events', isPast: false });
  return [
    ...undated,
    ...scheduled.flatMap((item): AgendaEntry[] => {
      const row: Row = { kind: 'row', key: item.uuid, item, isPast: item.is.past };
      return item.is.firstItemOfTheDay ? [headingOf(item), row] : [row];
    }),
  ];
}

const heightOf = ({ kind }: AgendaEntry) => (kind === 'heading' ? HEADING_HEIGHT : ROW_HEIGHT);

/** Where each entry begins, and the end of the last one. */
export function offsetsOf(entries: readonly AgendaEntry[]): number[] {
  const offsets = [0];
  for (const [index, entry] of entries.entries()) offsets.push((offsets[index] ?? 0) + heightOf(entry));
  return offsets;
}

/** How far to scroll so that what is over lies above the view; without anything over, to the top. */
export function offsetOfToday(entries: readonly AgendaEntry[]): number {
  const lastPast = entries.findLastIndex(({ isPast }) => isPast);
  return lastPast < 0 ? 0 : (offsetsOf(entries)[lastPast + 1] ?? 0);
}
