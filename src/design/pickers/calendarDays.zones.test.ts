import { format } from 'date-fns';
import { afterEach, expect, it } from 'vitest';
import { type DaySelection, getCalendarDayItemProps, getCalendarMonths, getWeekColumn } from './calendarDays';

const home = process.env.TZ;
afterEach(() => {
  process.env.TZ = home;
});

it.each([
  ['America/New_York', '2026-03', 31],
  ['America/New_York', '2026-11', 30],
  ['Europe/Berlin', '2026-10', 31],
  // Clocks go forward at midnight: the day begins at one.
  ['America/Santiago', '2026-09', 30],
  ['Pacific/Apia', '2024-02', 29],
])('in %s %s has each day once', (zone, month, length) => {
  process.env.TZ = zone;
  const [year, number] = month.split('-').map(Number) as [number, number];
  const [days] = getCalendarMonths(new Date(year, number - 1, 20, 15), undefined, 1).map((each) => each.days);
  expect(days?.map((day) => format(day, 'yyyy-MM d'))).toEqual(
    Array.from({ length }, (_, index) => `${month} ${index + 1}`),
  );
});

it('shows every month that an interval touches', () => {
  const months = getCalendarMonths(new Date(2026, 10, 30), new Date(2027, 1, 1), 12);
  expect(months.map(({ days }) => format(days[0] as Date, 'MMM y'))).toEqual([
    'Nov 2026',
    'Dec 2026',
    'Jan 2027',
    'Feb 2027',
  ]);
  expect(getWeekColumn(new Date(2026, 10, 1), 1)).toBe(6);
});

const day = (text: string) => new Date(`${text}T00:00`);
const range: DaySelection = {
  calendarStartDate: new Date('2026-10-10T18:00'),
  selectedStartDate: new Date('2026-10-28T09:00'),
  selectedEndDate: day('2026-11-03'),
  markedDates: [new Date('2026-10-10T08:00')],
};
const oneDay = { ...range, selectedEndDate: range.selectedStartDate };

it.each([
  ['2026-10-09', range, ['disabled']],
  ['2026-10-10', range, ['marked']],
  ['2026-10-28', range, ['isStartDate', 'isInSelectedRange']],
  ['2026-10-31', range, ['isInSelectedRange', 'showLinearGradientRight', 'borderRightRadius']],
  ['2026-11-01', range, ['isInSelectedRange', 'showLinearGradientLeft', 'borderLeftRadius']],
  ['2026-11-03', range, ['isEndDate', 'isInSelectedRange']],
  ['2026-11-04', range, []],
  ['2026-10-28', oneDay, ['isStartDate', 'isEndDate']],
])('draws %s', (date, selection, look) => {
  const props = getCalendarDayItemProps(day(date), selection, 0);
  const drawn = Object.entries(props).filter(([, value]) => value && value !== 'none');
  expect(drawn.map(([name]) => name)).toEqual(look);
});
