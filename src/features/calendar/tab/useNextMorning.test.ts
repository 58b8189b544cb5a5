import { act, renderHook } from '@testing-library/react';
import { AppState } from 'react-native';
import { afterEach, expect, it, vi } from 'vitest';
import { setCalendarViewableDateRange } from '@/core/dates/calendarViews';
import { reactiveSelectedDay } from '@/core/state/reactiveVariables';
import { moveCalendarTo } from '../moveCalendar';
import { useNextMorning } from './useNextMorning';

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

const noon = (day: string) => new Date(`2027-05-${day}T12:00`);

// 15 May is a Saturday.
it.each([
  ['today', '15', '16', '16'],
  ['tomorrow, once that is over', '16', '17', '17'],
  ['tomorrow, while it lasts', '16', '16', '16'],
  ['next Friday, until then', '21', '17', '21'],
])('a calendar that was left with a look at %s', (_, shown, woken, expected) => {
  vi.useFakeTimers({ now: noon('15'), toFake: ['Date'] });
  let wake = () => {};
  vi.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    wake = () => listener('active');
    return { remove: () => {} };
  });
  moveCalendarTo(noon(shown));
  setCalendarViewableDateRange(noon(shown), 'day');
  renderHook(() => useNextMorning('day'));
  vi.setSystemTime(noon(woken));
  act(() => wake());
  expect(reactiveSelectedDay()).toBe(`2027-05-${expected}`);
});
