import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import {
  reactiveCurrentUserId,
  reactiveOverdueAsOfDate,
  reactiveTodosScreenQueryVar,
} from '@/core/state/reactiveVariables';
import { defaultSettings } from '@/core/state/settingsDefaults';
import {
  buildQueryVariablesFromSettings,
  getDateTimeQueryVariablesByDateRange,
  getOverdueCheckVariables,
  getTodoCountsQueryVariables,
} from './todosQuery';

const settings = defaultSettings(false).todosScreen;
const completed = { ...settings, sortType: 'completed_at', status: 'complete' };

beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2027, 0, 31, 23, 59) });
  reactiveCurrentUserId('7');
});
afterEach(() => {
  vi.useRealTimers();
  reactiveCurrentUserId(undefined);
});

describe('the query of the tab', () => {
  it.each([
    ['at first', settings, 'user_id:7 sort:due_date status:pending -discussion_id:'],
    [
      'of what is done',
      completed,
      'user_id:7 sort:completed_at status:complete -discussion_id: reverse:true',
    ],
    ['back from it', settings, 'user_id:7 sort:due_date status:pending -discussion_id:'],
    [
      'of some people',
      { ...settings, userIds: ['unassigned', '12'] },
      'user_id:unassigned,12 sort:due_date status:pending -discussion_id:',
    ],
    ['of nobody', { ...settings, userIds: [] }, 'user_id: sort:due_date status:pending -discussion_id:'],
  ])('%s', (_, chosen, query) => {
    expect(buildQueryVariablesFromSettings(chosen)).toEqual({ first: 25, query });
    expect(reactiveTodosScreenQueryVar()).toBe(query);
  });

  it('asks for open to-dos to tell what is overdue and leaves the tab alone', () => {
    const { query } = buildQueryVariablesFromSettings(completed);
    expect(getOverdueCheckVariables(completed)).toMatchObject({
      query: 'user_id:7 sort:due_date status:pending -discussion_id:',
      endDate: '2027-01-31',
    });
    expect(reactiveTodosScreenQueryVar()).toBe(query);
  });
});

describe('the due dates', () => {
  it.each([
    ['today', '2027-01-31', '2027-01-31'],
    ['tomorrow', '2027-02-01', '2027-02-01'],
    ['next_seven_days', '2027-01-31', '2027-02-07'],
    ['next_fourteen_days', '2027-01-31', '2027-02-14'],
  ])('of %s', (range, startDate, endDate) => {
    const window = { startDate, endDate, endTime: null };
    expect(getDateTimeQueryVariablesByDateRange(undefined, range)).toEqual(window);
  });

  it('of what is overdue end at one moment until the app is opened again', () => {
    const endTime = reactiveOverdueAsOfDate().toISOString();
    const window = { startDate: '1970-01-01', endDate: '2027-01-31', endTime };
    expect(getDateTimeQueryVariablesByDateRange(undefined, 'overdue')).toEqual(window);
    vi.advanceTimersByTime(120_000);
    expect(getTodoCountsQueryVariables()).toMatchObject({ endTime, todayStartDate: '2027-02-01' });
  });
});
