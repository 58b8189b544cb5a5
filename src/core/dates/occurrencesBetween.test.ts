import { type RRuleSet, rrulestr } from 'rrule';
import { expect, it } from 'vitest';
import { occurrencesBetween } from './occurrencesBetween';

const RULES = [
  'FREQ=DAILY',
  'FREQ=DAILY;INTERVAL=3',
  'FREQ=DAILY;COUNT=1800',
  'FREQ=DAILY;BYHOUR=6,18;BYSETPOS=-1',
  'FREQ=DAILY;BYMONTH=5,12;BYDAY=MO,SU',
  'FREQ=WEEKLY',
  'FREQ=WEEKLY;BYDAY=MO,WE,SU;INTERVAL=2',
  'FREQ=WEEKLY;BYDAY=MO,SU;INTERVAL=2;WKST=SU',
  'FREQ=WEEKLY;BYDAY=TU,TH,SA;BYSETPOS=2;INTERVAL=5;WKST=WE',
  'FREQ=WEEKLY;BYDAY=FR;UNTIL=20260520T120000Z',
  'FREQ=WEEKLY;UNTIL=20220520T120000Z',
  'FREQ=WEEKLY;BYHOUR=8,20',
  'FREQ=MONTHLY',
  'FREQ=MONTHLY;BYMONTHDAY=31,-1',
  'FREQ=MONTHLY;BYDAY=2TU,-1FR;INTERVAL=5',
  'FREQ=MONTHLY;BYDAY=MO,TU,WE,TH,FR;BYSETPOS=-1',
  'FREQ=MONTHLY;COUNT=61;INTERVAL=1',
  'FREQ=YEARLY',
  'FREQ=YEARLY;INTERVAL=2',
  'FREQ=YEARLY;BYMONTH=2;BYMONTHDAY=29',
  'FREQ=YEARLY;BYWEEKNO=1,20,53;BYDAY=MO',
  'FREQ=YEARLY;BYYEARDAY=1,140,-1',
  'FREQ=YEARLY;BYDAY=20MO',
  'FREQ=HOURLY;INTERVAL=7',
  'FREQ=HOURLY;INTERVAL=5;BYHOUR=9,10;BYMINUTE=0,45',
  'FREQ=MINUTELY;INTERVAL=1441',
];
const STARTS = ['20210531T093000Z', '20241229T233000Z', '20260511T000000Z'];
const WINDOWS = [
  ['2021-06-01', 1],
  ['2024-12-29', 42],
  ['2026-05-03', 42],
  ['2026-05-20', 1],
  ['2028-02-01', 42],
] as const;

it.each(RULES)('%s gives what the library gives when it walks from the start', (rule) => {
  for (const start of STARTS) {
    const text = `DTSTART:${start}\nRRULE:${rule}\nEXDATE:20260520T093000Z`;
    const set = rrulestr(text, { forceset: true, cache: true }) as RRuleSet;
    for (const [day, days] of WINDOWS) {
      const from = new Date(day);
      const to = new Date(from.getTime() + days * 86_400_000 - 60_000);
      expect(occurrencesBetween(set, from, to), `${start} ${day}`).toEqual(set.between(from, to, true));
    }
  }
});
