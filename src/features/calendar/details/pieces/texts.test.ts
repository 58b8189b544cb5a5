import { expect, it } from 'vitest';
import { joinNames } from './MetadataRow';
import { describeTimesAndRule } from './TimeDisplay';

const at = (time: string) => new Date(`2027-05-${time.replace(' ', 'T')}`);

it.each([
  [{ startDate: at('12 09:30'), endDate: at('12 10:00') }, '9:30am - 10:00am'],
  [{ startDate: at('12 23:50'), endDate: at('13 00:05'), isTask: true }, '11:50pm'],
  [{ startDate: at('12 22:00'), endDate: at('13 01:00') }, 'Wed May 12, 10:00pm - Thu May 13, 1:00am'],
  [{ startDate: at('12 00:00'), endDate: at('12 23:59'), allDay: true }, 'All day'],
  [
    { startDate: at('12 00:00'), endDate: at('13 23:59'), allDay: true },
    'Wednesday, May 12th - Thursday, May 13th',
  ],
  [{ startDate: at('12 09:30'), isTask: true, rruleString: 'FREQ=WEEKLY' }, '9:30am (Every week)'],
  // A second Friday in New York.
  [
    {
      startDate: at('15 00:30'),
      isTask: true,
      rruleString: 'FREQ=MONTHLY;BYDAY=+2SA;TZID=America/New_York:20270312T193000:FREQ=MONTHLY&BYDAY=+2FR',
    },
    '12:30am (Every month on the 3rd Saturday)',
  ],
  [{}, ''],
])('writes when something is: %o', (times, expected) => {
  expect(describeTimesAndRule(times)).toBe(expected);
});

it.each([
  ['Ann', 'Ann'],
  ['Ann Bo', 'Ann and Bo'],
  ['Ann Bo Cy Di', 'Ann, Bo and 2 more'],
])('names the people of %s', (names, expected) => {
  expect(joinNames(names.split(' ').map((firstName) => ({ firstName })))).toBe(expected);
});
