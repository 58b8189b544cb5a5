import { startOfToday } from 'date-fns';
import type { AgendaListItem } from '@/core/dates/agendaRows';
import { getStartOn } from '@/core/dates/clockTimes';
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
  /** When it begins on its day. */
  date?: string | undefined;
  isPast: boolean;
}

export type AgendaEntry = Heading | Row;

export const HEADING_HEIGHT = 48;
export const ROW_HEIGHT = 68;

export const isAgendaItem = (item: EventItem | AgendaItem): item is AgendaItem => 'uuid' in item;

function headingOf({ uuid, is, formatted }: AgendaItem): Heading {
  const start = new Date(formatted.instance.startDate.utc);
  const date = is.allDay ? getStartOn(start) : start;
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
      const date = item.formatted.instance.startDate.utc;
      const row: Row = { kind: 'row', key: item.uuid, item, date, isPast: item.is.past };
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

/** The first entry that isn't over, with those of earlier days above the view; the first of all when nothing is over. */
export function indexOfToday(entries: readonly AgendaEntry[]): number {
  const lastPast = entries.findLastIndex(({ isPast }) => isPast);
  if (lastPast < 0) return 0;
  const today = startOfToday().toISOString();
  // What lasts all day stands above what is over by now.
  const next = entries.findIndex(({ date = '', isPast }) => !isPast && date >= today);
  return next < 0 ? lastPast + 1 : next;
}
