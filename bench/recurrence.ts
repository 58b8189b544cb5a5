// Series begun in 2021, expanded in 2026: the app's way beside the recurrence library alone, and a whole reminder plan.
import rrule from 'rrule';
import { loadClientCode } from './clientCode.ts';
import { measure } from './measure.ts';

type Dates = typeof import('../src/core/dates/occurrencesBetween');
type Buckets = typeof import('../src/features/calendar/items/dayBuckets');
type Reminders = typeof import('../src/core/reminders/plannedReminders');
type Rules = Parameters<Dates['occurrencesBetween']>[0];

const { rrulestr } = rrule as unknown as typeof import('rrule');

const RULES = [
  'FREQ=DAILY',
  'FREQ=WEEKLY;BYDAY=MO,WE,FR',
  'FREQ=WEEKLY;INTERVAL=2',
  'FREQ=MONTHLY;BYMONTHDAY=15',
  'FREQ=MONTHLY;BYDAY=2TU',
];
const FROM = new Date('2026-05-03T00:00:00Z');
const TO = new Date('2026-06-13T23:59:00Z');

const series = Array.from({ length: 200 }, (_, index) => ({
  start: new Date(Date.UTC(2021, index % 12, 1 + (index % 28), index % 24)),
  rrule: RULES[index % RULES.length] as string,
}));

function expand(occurrences: (rules: Rules) => readonly Date[]): number {
  return series.reduce((count, { start, rrule }) => {
    const text = `DTSTART:${start.toISOString().slice(0, 19).replace(/[-:]/g, '')}Z\nRRULE:${rrule}`;
    return count + occurrences(rrulestr(text, { forceset: true }) as Rules).length;
  }, 0);
}

/** A family's data in which every round has other series, so that none is remembered from the round before. */
function familyData(round: number) {
  const now = Date.now();
  const item = { id: '1', name: 'Item', emoji: null, listId: '1', minutesBefore: [0, 30] };
  const dates = { startDate: null, endDate: null, originalStartDate: null, originalEndDate: null };
  const repeating = series.map(({ start, rrule }) => {
    const originalOccurringOn = new Date(start.getTime() + round * 60_000).toISOString();
    return {
      ...item,
      ...dates,
      originalOccurringOn,
      originalEndingOn: originalOccurringOn,
      rrule,
      exdates: [],
    };
  });
  return {
    tasks: Array.from({ length: 500 }, (_, index) => ({
      ...item,
      ...dates,
      occurringOn: new Date(now + index * 3_600_000).toISOString(),
      taskSchedule: null,
      discussion: null,
    })),
    taskSchedules: repeating.slice(0, 100).map((one) => ({ ...one, discussion: null })),
    events: [],
    eventSchedules: repeating.slice(100).map((one) => ({ ...one, createdFrom: null })),
    settings: { evening: true },
    folderReminders: [],
  };
}

/** What the server answers for a month of the calendar; other series in every round. */
function monthOf(round: number, from: Date, to: Date): Parameters<Buckets['fileByDay']>[0] {
  const userFamilyDuties = series.map(({ start, rrule }, index) => {
    const begins = start.getTime() + round * 60_000;
    return {
      ...{ id: String(index), name: 'Event', source: 'internal', exdates: [], rrule },
      originalOccurringOn: new Date(begins).toISOString(),
      originalEndingOn: new Date(begins + 3_600_000).toISOString(),
    };
  });
  const answer = { tasks: [], taskSchedules: [], dailyPlanItems: [], userFamilyDuties, listItems: null };
  return {
    answer: answer as unknown as Parameters<Buckets['fileByDay']>[0]['answer'],
    calendarView: 'month',
    date: from.toISOString().slice(0, 10),
    endDate: to.toISOString().slice(0, 10),
    filters: {
      excludedPeople: ['somebody'],
      excludedFolders: { some: ['excluded'] },
      excludedCalendars: {} as never,
      showTasks: true,
      showMealPlan: true,
      weekStartsOn: 0,
    },
  };
}

export async function recurrence(): Promise<void> {
  // Some modules of the app look at the page while they load.
  Object.assign(globalThis, {
    window: globalThis,
    location: new URL('http://localhost'),
    addEventListener() {},
  });
  const { occurrencesBetween } = await loadClientCode<Dates>('src/core/dates/occurrencesBetween.ts');
  const { plannedReminders } = await loadClientCode<Reminders>('src/core/reminders/plannedReminders.ts');

  const own = await measure('200 series into six weeks, the app', () =>
    expand((rules) => occurrencesBetween(rules, FROM, TO)),
  );
  const library = await measure('200 series into six weeks, the library alone', () =>
    expand((rules) => rules.between(FROM, TO, true)),
  );
  if (own !== library) throw new Error(`The app finds ${own} occurrences, the library ${library}`);
  const { fileByDay } = await loadClientCode<Buckets>('src/features/calendar/items/dayBuckets.ts');
  await measure('The same with texts read, filtered and filed by day', (round) =>
    fileByDay(monthOf(round, FROM, TO)),
  );
  await measure(
    'Reminders for 500 to-dos and 200 series',
    (round) => plannedReminders(familyData(round)).length,
  );
}

if (import.meta.main) await recurrence();
