// @vitest-environment node
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import {
  cancelAllScheduledNotificationsAsync,
  handleNotifications,
  scheduleNotificationAsync,
} from './notifications.web';

const rung: { body: string; tag: string }[] = [];

beforeEach(async () => {
  vi.useFakeTimers({ now: new Date('2024-05-10T18:00') });
  rung.length = 0;
  vi.stubGlobal(
    'Notification',
    class {
      static permission = 'granted';
      constructor(_title: string, shown: { body: string; tag: string }) {
        rung.push(shown);
      }
    },
  );
  await handleNotifications(() => true);
});
afterEach(async () => {
  await cancelAllScheduledNotificationsAsync();
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

const plan = (body: string, at: string, until?: string) =>
  scheduleNotificationAsync(
    { body, sound: 'default', data: { path: 'today' }, ...(until && { until: new Date(until) }) },
    new Date(at),
  );
const bodies = () => rung.map(({ body }) => body);

it('tells at its start what begins then, and each thing once', async () => {
  await plan('Dinner', '2024-05-10T19:00', '2024-05-10T19:00');
  await vi.advanceTimersByTimeAsync(3_600_000);
  expect(bodies()).toEqual(['Dinner']);
  await vi.advanceTimersByTimeAsync(3_600_000);
  expect(bodies()).toEqual(['Dinner']);
});

it('tells a computer that slept through the weekend only what is still to come', async () => {
  await plan('Swimming', '2024-05-11T09:50', '2024-05-11T10:00');
  await plan('Birthday next week', '2024-05-12T00:00', '2024-05-19T00:00');
  await scheduleNotificationAsync(
    { body: 'Recap', sound: 'default', data: { path: 'activityfeed' } },
    { hour: 20, minute: 0, repeats: true },
  );
  await plan('School trip', '2024-05-13T07:10', '2024-05-13T08:00');
  vi.setSystemTime(new Date('2024-05-13T07:00'));
  // The app plans anew as soon as somebody looks at it.
  await cancelAllScheduledNotificationsAsync();
  await vi.advanceTimersByTimeAsync(0);
  expect(bodies()).toEqual(['Birthday next week']);
});

it('leaves it to another tab to tell what that tells already', async () => {
  const at = new Date('2024-05-10T19:00');
  const other = Promise.withResolvers<void>();
  navigator.locks.request(`Dinner ${at.toISOString()}`, () => other.promise);
  await plan('Dinner', '2024-05-10T19:00');
  await plan('Lights out', '2024-05-10T19:00');
  await vi.advanceTimersByTimeAsync(3_600_000);
  other.resolve();
  expect(bodies()).toEqual(['Lights out']);
});

it('rings on time after a sleep during which the timers stood still', async () => {
  await plan('School trip', '2024-05-13T07:10', '2024-05-13T08:00');
  vi.setSystemTime(new Date('2024-05-13T07:09:30'));
  await vi.advanceTimersByTimeAsync(90_000);
  expect(bodies()).toEqual(['School trip']);
});
