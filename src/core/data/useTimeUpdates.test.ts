import { gql } from '@apollo/client';
import { act, renderHook } from '@testing-library/react';
import { afterEach, expect, it, vi } from 'vitest';
import { cache } from './cache';
import { countChanges } from './changes';
import { useTimeUpdates } from './useTimeUpdates';

afterEach(() => void vi.useRealTimers());

it('has lists that are left open read anew when the day changes', () => {
  vi.useFakeTimers({ now: new Date('2027-05-12T23:58') });
  renderHook(useTimeUpdates);
  const before = countChanges();
  const pass = (milliseconds: number) => act(() => void vi.advanceTimersByTime(milliseconds));
  pass(60_000);
  expect(countChanges()).toBe(before);
  pass(61_000);
  pass(10_000);
  expect(countChanges()).toBe(before + 1);
});

it('forgets former days while the app stays open', async () => {
  vi.useFakeTimers({ now: new Date('2027-05-12T23:58') });
  await cache.reset();
  const query = gql`{ dailyPlanItems(date: "2027-05-10") { id } }`;
  cache.writeQuery({ query, data: { dailyPlanItems: [] } });
  renderHook(useTimeUpdates);
  expect(cache.readQuery({ query })).not.toBeNull();
  act(() => void vi.advanceTimersByTime(130_000));
  expect(cache.readQuery({ query })).toBeNull();
});
