import { expect, test } from 'vitest';
import { recurrenceOf } from '../../dates/recurrence.ts';
import { allowance } from './allowance.ts';
import { decodeCalendar, readICalendar } from './iCalendar.ts';
import { readEvents } from './outsideEvents.ts';

const timeZone = 'America/New_York';

function read(...lines: string[]) {
  const spend = allowance();
  const file = readICalendar(['BEGIN:VCALENDAR', ...lines, 'END:VCALENDAR'].join('\r\n'), spend);
  if (!file) throw new Error('No calendar');
  const calendar = { id: 'work', color: '#A9C7F5' };
  const account = { personId: 'nora', source: 'google' as const };
  return readEvents(file, { calendar, account, timeZone, now: new Date('2027-05-12T14:00:00Z') }, spend);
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

const london = 'DTSTART;TZID=Europe/London:20270308T090000';
const later = [
  'DTSTART;TZID=Europe/London:20270323T100000',
  'RECURRENCE-ID;RANGE=THISANDFUTURE:20270322T090000Z',
];
const plainZone = (id: string, offset: string) => [
  'BEGIN:VTIMEZONE',
  `TZID:${id}`,
  'BEGIN:STANDARD',
  'DTSTART:19700101',
  `TZOFFSETFROM:${offset}`,
  `TZOFFSETTO:${offset}`,
  'END:STANDARD',
  'END:VTIMEZONE',
];

// Clocks change on 14 March in New York and on 28 March in Europe.
test.each<[string, string[][], string[]]>([
  [
    'what is called off and what was moved, also after the clocks have changed',
    [
      [
        'DTSTART;TZID=America/New_York:20270301T090000',
        'RRULE:FREQ=WEEKLY;BYDAY=MO;COUNT=6',
        'EXDATE;TZID=America/New_York:20270308T090000,20270315T090000',
      ],
      ['RECURRENCE-ID:20270322T130000Z', 'DTSTART:20270323T130000Z'],
      ['RECURRENCE-ID:20270329T130000Z', 'DTSTART:20270329T130000Z', 'STATUS:CANCELLED'],
    ],
    ['03-01T14:00', '03-23T13:00', '04-05T13:00'],
  ],
  [
    'days in UTC, where they are others than in New York',
    [['DTSTART:20270505T003000Z', 'RRULE:FREQ=WEEKLY;BYDAY=WE;COUNT=2']],
    ['05-05T00:30', '05-12T00:30'],
  ],
  [
    'another zone while only one of them has changed its clocks, and a date called off there',
    [[london, 'RRULE:FREQ=WEEKLY;COUNT=5', 'EXDATE;TZID=Europe/London:20270322T090000']],
    ['03-08T09:00', '03-15T09:00', '03-29T08:00', '04-05T08:00'],
  ],
  [
    'a zone that only the file describes',
    [['DTSTART;TZID=W. Europe Standard Time:20270319T090000', 'RRULE:FREQ=WEEKLY;COUNT=3']],
    ['03-19T08:00', '03-26T08:00', '04-02T07:00'],
  ],
  [
    'a day called off without its time',
    [[london, 'RRULE:FREQ=DAILY;COUNT=2', 'EXDATE;VALUE=DATE:20270309']],
    ['03-08T09:00'],
  ],
  [
    'extra dates, each once',
    [
      [
        london,
        'RRULE:FREQ=WEEKLY;COUNT=2',
        'RDATE;TZID=Europe/London:20270308T090000,20270310T090000,20270315T090000',
      ],
    ],
    ['03-08T09:00', '03-10T09:00', '03-15T09:00'],
  ],
  [
    'extra dates of whole days',
    [['DTSTART;VALUE=DATE:20270308', 'RDATE;VALUE=DATE:20270310']],
    ['03-08', '03-10'],
  ],
  [
    'a change that lasts, to another day and time',
    [[london, 'RRULE:FREQ=WEEKLY;BYDAY=MO;COUNT=5', 'EXDATE:20270405T080000Z'], later],
    ['03-08T09:00', '03-15T09:00', '03-23T10:00', '03-30T09:00'],
  ],
  [
    'an end that comes by such a change',
    [
      [london, 'RRULE:FREQ=WEEKLY'],
      [...later, 'STATUS:CANCELLED'],
    ],
    ['03-08T09:00', '03-15T09:00'],
  ],
  [
    'two such changes, each counted from the days that the series had first',
    [
      [london, 'RRULE:FREQ=DAILY;COUNT=8'],
      ['DTSTART;TZID=Europe/London:20270310T070000', 'RECURRENCE-ID;RANGE=THISANDFUTURE:20270311T090000Z'],
      ['DTSTART;TZID=Europe/London:20270314T080000', 'RECURRENCE-ID;RANGE=THISANDFUTURE:20270313T090000Z'],
    ],
    [
      '03-08T09:00',
      '03-09T09:00',
      '03-10T09:00',
      '03-10T07:00',
      '03-11T07:00',
      '03-14T08:00',
      '03-15T08:00',
      '03-16T08:00',
    ].sort(),
  ],
  [
    'a day that was changed twice as it was left, whatever comes first in the file',
    [
      [london, 'RRULE:FREQ=DAILY;COUNT=2'],
      ['RECURRENCE-ID:20270309T090000Z', 'DTSTART:20270309T120000Z', 'SEQUENCE:10'],
      ['RECURRENCE-ID;TZID=Europe/London:20270309T090000', 'DTSTART:20270309T110000Z', 'SEQUENCE:9'],
    ],
    ['03-08T09:00', '03-09T12:00'],
  ],
  [
    'single whole days called off',
    [['DTSTART;VALUE=DATE:20270512', 'RRULE:FREQ=DAILY;COUNT=3', 'EXDATE;VALUE=DATE:20270513']],
    ['05-12', '05-14'],
  ],
  [
    'an end that is midnight in UTC and evening here',
    [['DTSTART;TZID=America/New_York:20270503T200000', 'RRULE:FREQ=DAILY;UNTIL=20270505T000000Z']],
    ['05-04T00:00', '05-05T00:00'],
  ],
  [
    'an end without a zone',
    [['DTSTART;TZID=America/New_York:20270503T200000', 'RRULE:FREQ=DAILY;UNTIL=20270504T200000']],
    ['05-04T00:00', '05-05T00:00'],
  ],
  [
    'an end at midnight without a zone',
    [['DTSTART;TZID=America/New_York:20270503T200000', 'RRULE:FREQ=DAILY;UNTIL=20270505T000000']],
    ['05-04T00:00', '05-05T00:00'],
  ],
  [
    'the same where the days are those of UTC',
    [['DTSTART:20270503T020000Z', 'RRULE:FREQ=DAILY;UNTIL=20270505T000000']],
    ['05-03T02:00', '05-04T02:00'],
  ],
  [
    'the last whole day, named by its midnight in Berlin',
    [['DTSTART;VALUE=DATE:20270503', 'RRULE:FREQ=DAILY;UNTIL=20270504T220000Z']],
    ['05-03', '05-04', '05-05'],
  ],
  [
    'no end in the year 9999',
    [[london, 'RRULE:FREQ=MONTHLY;INTERVAL=6;UNTIL=99991231T235959Z']],
    ['03-08T09:00', '09-08T08:00'],
  ],
  [
    'blanks and small letters in a rule',
    [[london, 'RRULE:FREQ=weekly;BYDAY=MO, tu;COUNT=3']],
    ['03-08T09:00', '03-09T09:00', '03-15T09:00'],
  ],
  [
    'parts of a rule that nobody knows',
    [[london, 'RRULE:FREQ=WEEKLY;X-ENDS=NEVER;COUNT=2;']],
    ['03-08T09:00', '03-15T09:00'],
  ],
  ['an empty rule', [['DTSTART;VALUE=DATE:20270512', 'RRULE:']], ['05-12']],
  [
    'a duration that nobody lives to see',
    [['DTSTART:20270512T140000Z', 'DURATION:P99999999999D']],
    ['05-12T14:00'],
  ],
  ['a zone named by a number, with a blank', [['DTSTART;TZID= 1:20270512T140000']], ['05-12T12:00']],
])('shows %s', (_, entries, expected) => {
  const zones = [...microsoftZone, ...plainZone(' 1', '+0200')];
  const { series, events, cutShort } = read(...zones, ...entries.flatMap((lines) => event(...lines)));
  const repeated = series.flatMap((one) =>
    recurrenceOf(one, one.timeZone)
      .between(0, Date.parse('2028-01-01'))
      .map(({ day, at }) => day ?? new Date(at).toISOString()),
  );
  const shown = [...repeated, ...events.map(({ startDate, occurringOn }) => startDate ?? occurringOn ?? '')];
  expect(shown.map((time) => time.slice(5, 16)).sort()).toEqual(expected);
  expect(cutShort).toEqual([]);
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

test('names a changed day like its series when it has no name of its own', () => {
  const { events } = read(
    ...event('DTSTART:20270512T140000Z', 'RRULE:FREQ=DAILY'),
    ...['BEGIN:VEVENT', 'UID:1', 'RECURRENCE-ID:20270513T140000Z', 'DTSTART:20270513T150000Z', 'END:VEVENT'],
  );
  expect(events).toMatchObject([{ name: 'Trip' }]);
});

test('has room for all birthdays of a long address book, and for years of series that have ended', () => {
  const birthdays = Array.from({ length: 2000 }, () =>
    event('DTSTART;VALUE=DATE:19850512', 'RRULE:FREQ=YEARLY'),
  );
  const ended = Array.from({ length: 3000 }, () =>
    event('DTSTART:20200512T140000Z', 'RRULE:FREQ=WEEKLY;UNTIL=20210512T140000Z'),
  );
  expect(read(...birthdays.flat(), ...ended.flat()).series).toHaveLength(2000);
});

test('keeps events apart that a file gives the same name', () => {
  const { events } = read(...event('DTSTART:20270512T140000Z'), ...event('DTSTART:20270513T140000Z'));
  expect(new Set(events.map(({ id }) => id)).size).toBe(2);
});

test('reads all calendars of a file, also after a byte order mark', () => {
  const calendar = ['BEGIN:VCALENDAR', ...event('DTSTART:20270512T140000Z'), 'END:VCALENDAR'];
  expect(readICalendar(`\uFEFF${[...calendar, ...calendar].join('\n')}`, allowance())?.parts).toHaveLength(2);
});

const fairs = ['Mon', 'Tue', 'Wed'].map((name, index) => [
  'BEGIN:VEVENT',
  `SUMMARY:${name}`,
  `DTSTART:2027051${index}T140000Z`,
  'BEGIN:VALARM',
  'END:VALARM',
  'END:VEVENT',
]);

test.each([
  ['the end of an event is missing', 5, ['Mon', 'Tue', 'Wed']],
  ['the end of something in it is missing', 4, ['Mon', 'Tue', 'Wed']],
  ['its beginning is missing', 0, ['Mon', 'Wed']],
])('reads what follows where %s', (_, missing, expected) => {
  const lines = fairs.map((lines, index) => (index === 1 ? lines.toSpliced(missing, 1) : lines));
  expect(read(...lines.flat()).events.map(({ name }) => name)).toEqual(expected);
});

test('reads letters that are cut in two by a fold, and those of old character sets', () => {
  const folded = Buffer.concat([Buffer.from('Caf\xc3', 'latin1'), Buffer.from('\r\n \xa9', 'latin1')]);
  expect([folded, Buffer.from('Caf\xe9', 'latin1')].map(decodeCalendar)).toEqual(['Café', 'Café']);
});

const zoneWithDailyChanges = [
  'BEGIN:VTIMEZONE',
  'TZID:Absurd',
  ...Array.from({ length: 10 }, () => [
    'BEGIN:STANDARD',
    'DTSTART:19700101T000000',
    'TZOFFSETTO:+0100',
    'RRULE:FREQ=DAILY',
    'END:STANDARD',
  ]).flat(),
  'END:VTIMEZONE',
];

test('gives up on a calendar with too much in it, and on no other for an absurd zone', () => {
  const daily = ['DTSTART:20270101T000000Z', 'RRULE:FREQ=DAILY'];
  const dates = Array.from({ length: 60_000 }, () => '20270102T000000Z').join(',');
  expect(() => read(...event(...daily, `EXDATE:${dates}`))).toThrow('too much');
  const years = Array.from({ length: 100 }, (_, year) =>
    event(`DTSTART;TZID=Absurd:${2000 + year}0512T140000`),
  );
  expect(read(...zoneWithDailyChanges, ...years.flat()).events).toHaveLength(100);
});

test('takes the page of a calendar service for no calendar', () => {
  expect(readICalendar('<!doctype html><title>Calendar</title>', allowance())).toBeUndefined();
});
