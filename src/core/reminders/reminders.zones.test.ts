import { addMinutes } from 'date-fns';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { plannedNotifications } from '@/platform/notifications/notifications';
import { fromReminderFormValues, toReminderFormValues } from './folderReminder';
import type { ReminderData } from './plannedReminders';
import { cancelReminders, rebuildScheduledNotifications } from './rebuildScheduledNotifications';
import { withoutDone } from './withoutDone';

const home = process.env.TZ;
const instant = (local: string) => new Date(local).toISOString();
const folder = { id: '1', externalChatId: 'chat' };
const common = { id: '1', emoji: null, listId: '7', minutesBefore: [0] };

const rebuild = ({ tasks, taskSchedules, events, eventSchedules, settings, folderReminders }: ReminderData) =>
  rebuildScheduledNotifications(tasks, taskSchedules, events, eventSchedules, settings, folderReminders);

const family = (): ReminderData => ({
  tasks: [
    {
      ...common,
      name: 'Water the plants',
      minutesBefore: [0, 30, 600],
      occurringOn: instant('2024-05-08T10:00'),
      startDate: null,
      endDate: null,
      taskSchedule: null,
      discussion: folder,
    },
    {
      ...common,
      name: 'Return the parcel',
      minutesBefore: [10, 420],
      occurringOn: null,
      startDate: '2024-05-10',
      endDate: '2024-05-11',
      taskSchedule: null,
      discussion: folder,
    },
  ],
  taskSchedules: [
    {
      ...common,
      name: 'Renew the pass',
      minutesBefore: [10080],
      originalOccurringOn: instant('2024-01-17T12:00'),
      originalStartDate: null,
      originalEndDate: null,
      rrule: 'FREQ=MONTHLY',
      exdates: [],
      discussion: folder,
    },
  ],
  events: [
    {
      ...common,
      name: 'Dentist',
      emoji: '🦷',
      occurringOn: instant('2024-05-09T23:30'),
      endingOn: null,
      startDate: null,
      endDate: null,
      createdFrom: null,
    },
    {
      ...common,
      name: 'Birthday',
      minutesBefore: [420, 10080],
      occurringOn: instant('2024-05-16T00:00'),
      endingOn: null,
      startDate: '2024-05-16',
      endDate: '2024-05-17',
      createdFrom: null,
    },
  ],
  eventSchedules: [
    {
      ...common,
      name: 'Camp',
      minutesBefore: [20160],
      originalOccurringOn: instant('2023-05-25T07:00'),
      originalEndingOn: instant('2023-05-25T08:00'),
      originalStartDate: null,
      originalEndDate: null,
      rrule: 'FREQ=YEARLY',
      exdates: [],
      createdFrom: null,
    },
    {
      ...common,
      name: 'Swimming',
      originalOccurringOn: instant('2024-01-04T17:00'),
      originalEndingOn: instant('2024-01-04T18:00'),
      originalStartDate: null,
      originalEndDate: null,
      rrule: 'FREQ=WEEKLY',
      exdates: [],
      createdFrom: folder,
    },
  ],
  settings: { evening: true },
  folderReminders: [
    { body: 'Tidy up', path: 'folder?externalChatId=chat', rrule: weekly(1, '2024-01-01T18:30') },
    { body: 'Sleep', path: 'folder?externalChatId=chat', rrule: weekly(0, '2024-01-07T23:00') },
    { body: 'Broken', path: 'folder', rrule: 'FREQ' },
  ],
});

const weekly = (byweekday: number, time: string) =>
  fromReminderFormValues({
    reminderEnabled: true,
    byweekday,
    time: new Date(time),
    reminderUserIds: [],
    message: '',
  })?.reminderRrule ?? '';

const planned = () =>
  plannedNotifications().map(({ content, trigger }) => [
    content.body,
    trigger instanceof Date ? trigger.toISOString() : trigger,
    content.data.path,
  ]);

describe.each(['America/New_York', 'Europe/Berlin'])('in %s', (zone) => {
  beforeEach(() => {
    process.env.TZ = zone;
    vi.useFakeTimers({ now: new Date('2024-05-08T08:00') });
  });
  afterEach(() => {
    vi.useRealTimers();
    process.env.TZ = home;
  });

  it('plans exactly what the family is to be reminded of', async () => {
    await rebuild(family());
    expect(planned()).toEqual([
      [expect.stringContaining('Good evening'), { hour: 20, minute: 0, repeats: true }, 'activityfeed'],
      ['Tidy up', { weekday: 2, hour: 18, minute: 30, repeats: true }, 'folder?externalChatId=chat'],
      ['Sleep', { weekday: 1, hour: 23, minute: 0, repeats: true }, 'folder?externalChatId=chat'],
      [
        'Reminder: Water the plants',
        instant('2024-05-08T09:30'),
        'discussion/to-dos?externalChatId=chat&listId=7',
      ],
      [
        'Reminder: Water the plants',
        instant('2024-05-08T10:00'),
        'discussion/to-dos?externalChatId=chat&listId=7',
      ],
      ['Reminder: Birthday', instant('2024-05-09T00:00'), 'today?date=2024-05-16&view=day'],
      [
        'Reminder: Return the parcel',
        instant('2024-05-09T17:00'),
        'discussion/to-dos?externalChatId=chat&listId=7',
      ],
      ['Reminder: Swimming', instant('2024-05-09T17:00'), 'discussion/events?externalChatId=chat&listId=7'],
      ['Reminder: 🦷 Dentist', instant('2024-05-09T23:30'), 'today?date=2024-05-09&view=day'],
      [
        'Reminder: Renew the pass',
        instant('2024-05-10T12:00'),
        'discussion/to-dos?externalChatId=chat&listId=7',
      ],
      ['Reminder: Camp', instant('2024-05-11T07:00'), 'today?date=2024-05-25&view=day'],
      [
        expect.stringContaining('a week since'),
        instant('2024-05-15T08:00'),
        'today?trackingKey=weekly_reengagement',
      ],
    ]);
  });

  it('rings for no to-do that is done, and of a series for no day that is', async () => {
    const data = family();
    const rings = async (day: string) => {
      await rebuild({ ...data, ...withoutDone(data, [{ id: '1', day: instant(day) }]) });
      return planned().map(([body]) => body);
    };
    expect(await rings('2024-05-17T12:00')).not.toContain('Reminder: Renew the pass');
    const others = await rings('2024-04-17T12:00');
    expect(others).toContain('Reminder: Renew the pass');
    expect(others).not.toContain('Reminder: Water the plants');
  });

  it('rings a day before at the same time when the clocks change', async () => {
    vi.setSystemTime(new Date('2024-10-26T08:00'));
    const [task] = family().tasks ?? [];
    const tasks = ['2024-10-27T10:00', '2024-11-03T10:00'].map((start) => ({
      ...(task as NonNullable<typeof task>),
      minutesBefore: [1440],
      occurringOn: instant(start),
    }));
    await rebuild({ ...family(), tasks, events: [], eventSchedules: [], taskSchedules: [] });
    const rings = planned().filter(([body]) => body === 'Reminder: Water the plants');
    expect(rings.map(([, at]) => at)).toEqual([instant('2024-10-26T10:00'), instant('2024-11-02T10:00')]);
  });

  it('leaves out the latest when there are more than an iPhone keeps', async () => {
    const [event] = family().events ?? [];
    const events = Array.from({ length: 70 }, (_, index) => ({
      ...(event as NonNullable<typeof event>),
      occurringOn: addMinutes(new Date('2024-05-09T20:00'), -index).toISOString(),
    }));
    await rebuild({ ...family(), events });
    const times = plannedNotifications().map(({ trigger }) => trigger);
    expect(times).toHaveLength(64);
    expect(times.filter((trigger) => !(trigger instanceof Date))).toHaveLength(3);
    expect(times.at(-1)).toEqual(new Date('2024-05-09T19:47'));
  });

  it('lets ring what is about to when something changes just before', async () => {
    await rebuild(family());
    vi.setSystemTime(new Date('2024-05-08T09:29:56'));
    const rebuilt = rebuild(family());
    await vi.advanceTimersByTimeAsync(3000);
    expect(planned()).toContainEqual([
      'Reminder: Water the plants',
      instant('2024-05-08T09:30'),
      expect.any(String),
    ]);
    await vi.advanceTimersByTimeAsync(2000);
    await rebuilt;
    expect(planned().filter(([body]) => body === 'Reminder: Water the plants')).toHaveLength(1);
  });

  it('ends with the set of the last of several rebuilds', async () => {
    const quiet = {
      ...family(),
      settings: { evening: false },
      folderReminders: [],
      eventSchedules: [],
      taskSchedules: [],
      tasks: [],
    };
    await Promise.all([rebuild(family()), rebuild(quiet), rebuild(family()), rebuild(quiet)]);
    expect(planned()).toHaveLength(3);
    await Promise.all([rebuild(family()), cancelReminders()]);
    expect(planned()).toEqual([]);
  });

  it('opens the form of a folder reminder with what was chosen', () => {
    const time = new Date('2024-01-07T23:00');
    const stored = { rrule: weekly(0, '2024-01-07T23:00'), body: 'Sleep', users: [{ id: '2' }] };
    expect(toReminderFormValues('1', 'Home', stored)).toEqual({
      reminderEnabled: true,
      byweekday: 0,
      time,
      reminderUserIds: ['2'],
      message: 'Sleep',
    });
    expect(toReminderFormValues('1', 'Home')).toMatchObject({
      reminderEnabled: false,
      byweekday: 0,
      reminderUserIds: ['1'],
      message: 'Time to review & organize your Home folder.',
    });
  });
});
