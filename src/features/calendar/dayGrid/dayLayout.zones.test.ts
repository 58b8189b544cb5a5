import { afterEach, expect, it } from 'vitest';
import { generateDayViewData } from './dayLayout';

const home = process.env.TZ;
afterEach(() => {
  process.env.TZ = home;
});

it.each(['2027-03-14', '2027-11-07'])('draws by the clock on the wall on %s, when it is changed', (day) => {
  process.env.TZ = 'America/New_York';
  const timeRange = { start: new Date(`${day}T09:00`), end: new Date(`${day}T10:00`), allDay: false };
  const event = { type: 'event', timeRange } as never;
  const events = { [day]: { allDayEvents: [], scheduledEvents: [event] } };
  const [plotted] = generateDayViewData(new Date(`${day}T00:00`), 300, { events, tasks: {} });
  expect(plotted?.layout).toMatchObject({ y: 9 * 128, height: 128 });
});
