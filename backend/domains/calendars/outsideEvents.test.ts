import { expect, test } from 'vitest';
import { recurrenceOf } from '../../dates/recurrence.ts';
import { readICalendar } from './iCalendar.ts';
import { readEvents } from './outsideEvents.ts';

const timeZone = 'America/New_York';

function read(...lines: string[]) {
  const file = readICalendar(['BEGIN:VCALENDAR', ...lines, 'END:VCALENDAR'].join('\r\n'));
  if (!file) throw new Error('No calendar');
  const account = { personId: 'nora', source: 'google' as const };
  return readEvents(file, {
    calendar: { id: 'work', color: '#A9C7F5' },
    account,
    timeZone,
    now: new Date('2027-05-12T14:00:00Z'),
  });
}

const event = (...lines: string[]) => ['BEGIN:VEVENT', 'UID:1', 'SUMMARY:Trip', ...lines, 'END:VEVENT'];

const microsoftZone = [
  'BEGIN:VTIMEZONE',
  'TZID:W. Europe Standard Time',
  'BEGIN:STANDARD',
  'DTSTART:16010101T030000',
  'TZOFFSETFROM:+0200',
  'TZOFFSETTO:+0100',
  'RRULE:FREQ=YEARLY;INTERVAL=1;BYDAY=-1SU;BYMONTH=10',
  'END:STANDARD',
  'BEGIN:DAYLIGHT',
  'DTSTART:16010101T020000',
  'TZOFFSETFROM:+0100',
  'TZOFFSETTO:+0200',
  'RRULE:FREQ=YEARLY;INTERVAL=1;BYDAY=-1SU;BYMONTH=3',
  'END:DAYLIGHT',
  'END:VTIMEZONE',
];

const timed = (occurringOn: string, endingOn: string | null = null) => ({
  occurringOn,
  endingOn,
  startDate: null,
});
const days = (startDate: string, endDate: string) => ({ startDate, endDate });

test.each([
  [
    'a time in UTC',
    ['DTSTART:20270512T140000Z', 'DTEND:20270512T150000Z'],
    timed('2027-05-12T14:00:00.000Z', '2027-05-12T15:00:00.000Z'),
  ],
  [
    'a time of a named zone',
    ['DTSTART;TZID=Europe/Berlin:20270512T140000'],
    timed('2027-05-12T12:00:00.000Z'),
  ],
  ['a zone in quotes', ['DTSTART;TZID="Europe/Berlin":20270112T140000'], timed('2027-01-12T13:00:00.000Z')],
  [
    'summer in a zone that the file describes',
    ['DTSTART;TZID=W. Europe Standard Time:20270512T140000'],
    timed('2027-05-12T12:00:00.000Z'),
  ],
  [
    'winter there',
    ['DTSTART;TZID=W. Europe Standard Time:20270112T140000'],
    timed('2027-01-12T13:00:00.000Z'),
  ],
  [
    "a time without a zone, on the owner's clock",
    ['DTSTART:20270512T140000', 'DURATION:PT1H30M'],
    timed('2027-05-12T18:00:00.000Z', '2027-05-12T19:30:00.000Z'),
  ],
  [
    'whole days up to the day after the last',
    ['DTSTART;VALUE=DATE:20270512', 'DTEND;VALUE=DATE:20270514'],
    days('2027-05-12', '2027-05-14'),
  ],
  ['a single whole day', ['DTSTART;VALUE=DATE:20270512'], days('2027-05-12', '2027-05-13')],
])('reads %s', (_, lines, expected) => {
  expect(read(...microsoftZone, ...event(...lines)).events).toMatchObject([expected]);
});

test('reads folded lines, escaped signs and only addresses of pages', () => {
  const text = ['DESCRIPTION:Bring boots\\, a h', ' at\\nand lunch', 'URL:javascript:alert(1)'];
  expect(read(...event('DTSTART:20270512T140000Z', ...text)).events).toMatchObject([
    { description: 'Bring boots, a hat\nand lunch', externalUrl: null },
  ]);
});

test('reads the words of a description that is written as a page', () => {
  const text = 'DESCRIPTION:<p>Bring <b>boots</b>\\, a hat</p>&amp\\; lunch<br>Map<https://example.org/a>';
  const { events } = read(...event('DTSTART:20270512T140000Z', text));
  expect(events).toMatchObject([{ description: 'Bring boots, a hat & lunch Map https://example.org/a' }]);
});

test('leaves out what is called off, and moves what was moved, also after the clocks have changed', () => {
  const { series, events } = read(
    ...event(
      'DTSTART;TZID=America/New_York:20270301T090000',
      'RRULE:FREQ=WEEKLY;BYDAY=MO;COUNT=6',
      'EXDATE;TZID=America/New_York:20270308T090000,20270315T090000',
    ),
    ...event('RECURRENCE-ID:20270322T130000Z', 'DTSTART:20270323T130000Z'),
    ...event('RECURRENCE-ID:20270329T130000Z', 'DTSTART:20270329T130000Z', 'STATUS:CANCELLED'),
  );
  expect(series).toHaveLength(1);
  const shown = recurrenceOf(series[0]!, timeZone).between(0, Date.parse('2028-01-01'));
  expect(shown.map(({ at }) => new Date(at).toISOString())).toEqual([
    '2027-03-01T14:00:00.000Z',
    '2027-04-05T13:00:00.000Z',
  ]);
  expect(events).toMatchObject([{ occurringOn: '2027-03-23T13:00:00.000Z' }]);
});

test('leaves out single days of what takes whole days', () => {
  const { series } = read(
    ...event('DTSTART;VALUE=DATE:20270512', 'RRULE:FREQ=DAILY;COUNT=3', 'EXDATE;VALUE=DATE:20270513'),
  );
  const shown = recurrenceOf(series[0]!, timeZone).between(0, Date.parse('2028-01-01'));
  expect(shown.map(({ day }) => day)).toEqual(['2027-05-12', '2027-05-14']);
});

test('shows the first date of what repeats in a way that is not known here, and says so', () => {
  const { events, series, cutShort } = read(...event('DTSTART:20270512T140000Z', 'RRULE:FREQ=SECONDLY'));
  expect([events.length, series.length, cutShort]).toEqual([1, 0, ['Trip']]);
});

test('leaves out series that ended more than a year ago', () => {
  const ended = (until: string) =>
    event('DTSTART:20250512T140000Z', `RRULE:FREQ=WEEKLY;UNTIL=${until}T140000Z`);
  expect(read(...ended('20260601'), ...ended('20260401')).series).toHaveLength(1);
});

test('keeps events apart that a file gives the same name', () => {
  const { events } = read(...event('DTSTART:20270512T140000Z'), ...event('DTSTART:20270513T140000Z'));
  expect(new Set(events.map(({ id }) => id)).size).toBe(2);
});

test('takes the page of a calendar service for no calendar', () => {
  expect(readICalendar('<!doctype html><title>Calendar</title>')).toBeUndefined();
});
