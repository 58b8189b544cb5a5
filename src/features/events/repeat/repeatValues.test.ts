import { format } from 'date-fns';
import { expect, it } from 'vitest';
import { endBefore } from './endBefore';
import { readRepeat, writeRepeat } from './repeatValues';

const day = (text: string) => new Date(`${text}T09:00`);

it.each([
  ['2027-05-13', 'FREQ=DAILY;INTERVAL=3'],
  ['2027-05-13', 'FREQ=WEEKLY;INTERVAL=2;BYDAY=MO,TH;COUNT=10'],
  ['2027-05-13', 'FREQ=WEEKLY;INTERVAL=2;BYDAY=WE,SU;WKST=TH;UNTIL=20270905T000000Z'],
  ['2027-05-13', 'FREQ=WEEKLY;INTERVAL=1'],
  ['2027-05-13', 'FREQ=MONTHLY;INTERVAL=1;BYMONTHDAY=13;UNTIL=20280105T000000Z'],
  ['2027-05-13', 'FREQ=MONTHLY;INTERVAL=1;BYDAY=+2TH'],
  ['2027-05-28', 'FREQ=MONTHLY;INTERVAL=1;BYDAY=-1FR'],
  ['2027-05-22', 'FREQ=MONTHLY;INTERVAL=1;BYDAY=+4SA'],
  ['2027-05-28', 'FREQ=MONTHLY;INTERVAL=1;BYDAY=+4FR'],
  ['2027-10-09', 'FREQ=MONTHLY;INTERVAL=1;BYDAY=SA;BYMONTHDAY=9,10,11,12,13,14,15'],
])('reads and writes, from %s on, %s', (start, rule) => {
  expect(writeRepeat(readRepeat(rule, day(start)), day(start))).toBe(`RRULE:${rule}`);
});

it('goes by the new day when neither way of counting a month fits it', () => {
  const values = readRepeat('RRULE:FREQ=MONTHLY;BYDAY=+2TU', day('2027-05-19'));
  expect(values.bymonthday).toBeUndefined();
  expect(writeRepeat(values, day('2027-05-19'))).toBe('RRULE:FREQ=MONTHLY;INTERVAL=1;BYMONTHDAY=19');
});

it('keeps the last day as a day, and takes nothing typed for once', () => {
  const values = readRepeat('FREQ=DAILY;UNTIL=20270105T000000Z', day('2026-12-01'));
  expect(format(values.endingOnValue as Date, 'yyyy-MM-dd')).toBe('2027-01-05');
  const empty = { ...values, interval: '', endingOnType: 'after', endingOnValue: '' } as const;
  expect(writeRepeat(empty, day('2026-12-01'))).toBe('RRULE:FREQ=DAILY;INTERVAL=1;COUNT=1');
  const unsaid = { ...values, endingOnValue: undefined };
  expect(writeRepeat(unsaid, day('2999-12-01'))).toBe('RRULE:FREQ=DAILY;INTERVAL=1;UNTIL=29991201T000000Z');
  expect(writeRepeat({ ...values, frequency: undefined }, day('2026-12-01'))).toBeUndefined();
});

it.each([
  ['FREQ=WEEKLY;INTERVAL=1;BYDAY=MO,TH', 'UNTIL=20270527T000000Z'],
  // Every other week since January, of which the opened one is none.
  ['FREQ=WEEKLY;INTERVAL=2;BYDAY=MO', 'UNTIL=20270719T000000Z'],
])('of a series that has begun, counts five more from the opened day on: %s', (rule, end) => {
  const opened = day('2027-05-13');
  const running = { firstDay: day('2027-01-04'), openedDay: opened };
  const five = { ends: true, endingOnType: 'after', endingOnValue: '5' } as const;
  const values = { ...readRepeat(rule, opened, running), ...five };
  expect(writeRepeat(values, opened, running)).toBe(`RRULE:${rule};${end}`);
});

it('shows how often a counted series still takes place, and keeps its end', () => {
  const rule = 'FREQ=WEEKLY;INTERVAL=1;BYDAY=MO,TH';
  const opened = day('2027-05-13');
  const running = { firstDay: day('2027-01-04'), openedDay: opened };
  const values = readRepeat(`${rule};COUNT=40`, opened, running);
  expect(values).toMatchObject({ endingOnType: 'after', endingOnValue: '3' });
  expect(writeRepeat(values, opened, running)).toBe(`RRULE:${rule};UNTIL=20270520T000000Z`);
});

it.each([
  ['FREQ=DAILY', 'FREQ=DAILY;UNTIL=20270512T000000Z'],
  ['FREQ=DAILY;UNTIL=20271231T000000Z', 'FREQ=DAILY;UNTIL=20270512T000000Z'],
  ['FREQ=DAILY;UNTIL=20270401T000000Z;BYDAY=MO', 'FREQ=DAILY;UNTIL=20270401T000000Z;BYDAY=MO'],
])('ends %s before 13 May', (rule, ended) => {
  expect(endBefore(rule, day('2027-05-13'))).toBe(ended);
});
