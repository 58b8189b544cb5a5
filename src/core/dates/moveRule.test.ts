import { expect, it } from 'vitest';
import { turnRule } from './moveRule';

it.each([
  ['BYDAY=+2FR', '2027-05-14', '2027-05-15', 'BYDAY=SA;BYMONTHDAY=9,10,11,12,13,14,15'],
  ['BYDAY=+1MO', '2027-11-01', '2027-10-31', 'BYDAY=SU;BYMONTHDAY=-1,1,2,3,4,5,6'],
  ['BYDAY=-1FR', '2027-04-30', '2027-05-01', 'BYDAY=SA;BYMONTHDAY=-6,-5,-4,-3,-2,-1,1'],
])(
  'every month by %s, what goes from %s to %s has its own dates, and comes back',
  (day, from, to, turned) => {
    expect(turnRule(`FREQ=MONTHLY;${day}`, from, to)).toBe(`FREQ=MONTHLY;${turned}`);
    expect(turnRule(`FREQ=MONTHLY;${turned}`, to, from)).toBe(`FREQ=MONTHLY;${day}`);
  },
);

it('goes by the place in the month where the dates would belong to two months of every other one', () => {
  const rule = 'FREQ=MONTHLY;INTERVAL=2;BYDAY=+1MO';
  expect(turnRule(rule, '2027-11-01', '2027-10-31')).toBe('FREQ=MONTHLY;INTERVAL=2;BYDAY=-1SU');
});
