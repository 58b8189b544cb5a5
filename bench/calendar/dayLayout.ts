// The items of one full day placed on its grid, beside the layout of a calendar library.
import { createRequire } from 'node:module';
import { addDays, format, getDay, parse, startOfDay, startOfWeek } from 'date-fns';
import { loadClientCode } from '../clientCode.ts';
import { measure } from '../measure.ts';

type Layout = typeof import('../../src/features/calendar/dayGrid/dayLayout');
type Buckets = Parameters<Layout['generateDayViewData']>[2];

interface Event {
  start: Date;
  end: Date;
}
type Place = (question: object) => readonly unknown[];

const library = (path: string) => createRequire(import.meta.url)(`react-big-calendar/lib/${path}`);

const DAY = new Date(2027, 4, 12);
const MINUTE = 60_000;

const eventsOf = (count: number): Event[] =>
  Array.from({ length: count }, (_, index) => {
    const start = new Date(DAY.getTime() + ((index * 37) % 1380) * MINUTE);
    return { start, end: new Date(start.getTime() + (15 + ((index * 53) % 90)) * MINUTE) };
  });

function placeByLibrary(events: readonly Event[]): () => readonly unknown[] {
  const place: Place = library('utils/layout-algorithms/overlap.js').default;
  const { getSlotMetrics } = library('utils/TimeSlots.js');
  const localizer = library('index.js').dateFnsLocalizer({
    ...{ format, parse, startOfWeek, getDay },
    locales: {},
  });
  const slotMetrics = getSlotMetrics({
    min: startOfDay(DAY),
    max: addDays(DAY, 1),
    step: 30,
    timeslots: 2,
    localizer,
  });
  const accessors = { start: ({ start }: Event) => start, end: ({ end }: Event) => end };
  return () => place({ events, minimumStartDifference: 15, slotMetrics, accessors });
}

export async function dayLayout(): Promise<void> {
  Object.assign(globalThis, {
    window: globalThis,
    location: new URL('http://localhost'),
    addEventListener() {},
  });
  const { generateDayViewData } = await loadClientCode<Layout>('src/features/calendar/dayGrid/dayLayout.ts');
  for (const count of [500, 2000]) {
    const events = eventsOf(count);
    const scheduledEvents = events.map((timeRange, index) => ({
      ...{ type: 'event', id: String(index), key: String(index) },
      timeRange: { ...timeRange, allDay: false },
    }));
    const buckets = { events: { '2027-05-12': { allDayEvents: [], scheduledEvents } }, tasks: {} };
    await measure(
      `${count} events placed on a day`,
      () => generateDayViewData(DAY, 300, buckets as unknown as Buckets),
      51,
    );
    await measure(`${count} events placed on a day, react-big-calendar`, placeByLibrary(events), 51);
  }
}

if (import.meta.main) await dayLayout();
