import { expect, it } from 'vitest';
import { followStart } from './followStart';

// 3 May 2027 is a Monday.
it.each([
  ['FREQ=WEEKLY;BYDAY=MO,TH', '2027-05-03', '2027-05-04', 'FREQ=WEEKLY;BYDAY=TU,TH'],
  ['FREQ=WEEKLY;BYDAY=MO,TH', '2027-05-03', '2027-05-06', 'FREQ=WEEKLY;BYDAY=TH'],
  ['FREQ=WEEKLY;BYDAY=TH;COUNT=3', '2027-05-03', '2027-05-04', 'FREQ=WEEKLY;BYDAY=TH;COUNT=3'],
  ['FREQ=MONTHLY;BYMONTHDAY=3', '2027-05-03', '2027-05-14', 'FREQ=MONTHLY;BYMONTHDAY=14'],
  ['FREQ=MONTHLY;BYMONTHDAY=20', '2027-05-03', '2027-05-14', 'FREQ=MONTHLY;BYMONTHDAY=20'],
  ['FREQ=MONTHLY;BYDAY=+1MO', '2027-05-03', '2027-05-14', 'FREQ=MONTHLY;BYDAY=+2FR'],
  ['FREQ=MONTHLY;BYDAY=-1MO', '2027-05-31', '2027-05-24', 'FREQ=MONTHLY;BYDAY=+4MO'],
  ['FREQ=MONTHLY;BYDAY=4WE', '2027-05-26', '2027-05-28', 'FREQ=MONTHLY;BYDAY=-1FR'],
])('%s follows from %s to %s', (rule, from, to, followed) => {
  expect(followStart(rule, new Date(`${from}T09:00`), new Date(`${to}T09:00`))).toBe(followed);
});
