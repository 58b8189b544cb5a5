import { act, renderHook } from '@testing-library/react';
import { AppState } from 'react-native';
import { afterEach, expect, it, vi } from 'vitest';
import { setCalendarViewableDateRange } from '@/core/dates/calendarViews';
import { reactiveCalendarViewableDateRange, reactiveSelectedDay } from '@/core/state/reactiveVariables';
import { moveCalendarTo } from '../moveCalendar';
import { useNextMorning } from './useNextMorning';

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

const noon = (day: string) => new Date(`2027-05-${day}T12:00`);

function startWaking() {
  let wake = () => {};
  vi.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    wake = () => listener('active');
    return { remove: () => {} };
  });
  renderHook(useNextMorning);
  return (day: string) => {
    vi.setSystemTime(noon(day));
    act(() => wake());
  };
}

// 15 May is a Saturday.
it.each([
  ['today', '15', '16', '16'],
  ['tomorrow, once that is over', '16', '17', '17'],
  ['tomorrow, while it lasts', '16', '16', '16'],
  ['next Friday, until then', '21', '17', '21'],
])('a calendar that was left with a look at %s', (_, shown, woken, expected) => {
  vi.useFakeTimers({ now: noon('15'), toFake: ['Date'] });
  moveCalendarTo(noon(shown));
  setCalendarViewableDateRange(noon(shown), 'day');
  startWaking()(woken);
  expect(reactiveSelectedDay()).toBe(`2027-05-${expected}`);
});

it('lets a calendar that is first opened on the next morning begin with that day', () => {
  vi.useFakeTimers({ now: noon('15'), toFake: ['Date'] });
  moveCalendarTo(noon('15'));
  reactiveCalendarViewableDateRange(undefined);
  startWaking()('16');
  expect(reactiveSelectedDay()).toBe('2027-05-16');
});
