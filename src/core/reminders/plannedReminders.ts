import { addDays, addMilliseconds, format, startOfDay, subDays, subMilliseconds, subMinutes } from 'date-fns';
import { DAYS_TO_SCHEDULE } from '@/core/config/constants';
import { dateDisplayFormat } from '@/core/dates/dateDisplayFormat';
import { type EventReminderRow, translateEventsForReminders } from '@/core/dates/eventReminders';
import { taskScheduleToTasksForReminders, timeRangeForTask } from '@/core/dates/taskRecords';
import { trimTitle } from '@/core/dates/trimTitle';
import type { RemindersQuery } from '@/graphql/operations.generated';
import type { PlannedNotification } from '@/platform/notifications/notifications.types';
import { readWeeklyRule } from './folderReminder';
import { notificationContent } from './notifications';

type User = NonNullable<RemindersQuery['currentUser']>;

export interface ReminderData {
  tasks: RemindersQuery['tasks'];
  taskSchedules: RemindersQuery['taskSchedules'];
  events: RemindersQuery['dailyPlanItems'];
  eventSchedules: RemindersQuery['userFamilyDuties'];
  settings: Pick<NonNullable<User['pushNotificationSetting']>, 'evening'>;
  folderReminders: User['reminders'];
}

interface Reminded {
  name: string | null;
  emoji?: string | null;
  minutesBefore: readonly number[] | null;
  timeRange?: { start: Date; currentOffsetStart?: Date; anytime?: boolean; allDay?: boolean };
}

interface OneReminder extends PlannedNotification {
  trigger: Date;
}

/** An iPhone keeps no more, and drops the others without a word. */
const MOST = 64;
/** Less than this ahead, a reminder is too late to plan. */
const LEAD = 5000;
const DAY_MINUTES = 24 * 60;

const startOf = ({ timeRange }: Reminded) => timeRange?.currentOffsetStart ?? timeRange?.start;

/** Whole days go by the calendar: a day before ten o'clock is ten o'clock, also when the clocks change. */
const momentBefore = (start: Date, minutes: number) =>
  subMinutes(subDays(start, Math.trunc(minutes / DAY_MINUTES)), minutes % DAY_MINUTES);

function remind(item: Reminded, path: string, now: Date): OneReminder[] {
  const start = startOf(item);
  if (!start) return [];
  const { anytime, allDay } = item.timeRange ?? {};
  const until = anytime || allDay ? addDays(start, 1) : start;
  const content = notificationContent(`Reminder: ${trimTitle(item.emoji, item.name)}`, path);
  return (item.minutesBefore ?? []).flatMap((minutes) => {
    // Every to-do is given ten minutes. When it has no time, that would be just before midnight.
    if (anytime && minutes < 60) return [];
    const trigger = momentBefore(start, minutes);
    return trigger.getTime() > now.getTime() + LEAD ? { content: { ...content, until }, trigger } : [];
  });
}

type Occurrence = Omit<Reminded, 'minutesBefore'>;

/** What rings soon of something that repeats: each of its reminders looks as far ahead as it rings before. */
const remindOfSeries = <One extends Occurrence>(
  minutesBefore: readonly number[] | null,
  now: Date,
  occurrencesFrom: (day: string, days: number) => One[],
  pathOf: (occurrence: One) => string,
) =>
  (minutesBefore ?? []).flatMap((minutes) => {
    const first = addDays(now, Math.trunc(minutes / DAY_MINUTES));
    // A reminder late on the last day may be of something after midnight.
    return occurrencesFrom(format(first, dateDisplayFormat.numeric), DAYS_TO_SCHEDULE + 2).flatMap(
      (occurrence) => remind({ ...occurrence, minutesBefore: [minutes] }, pathOf(occurrence), now),
    );
  });

const folderPath = (page: 'to-dos' | 'events', externalChatId?: string | null, listId?: string | null) =>
  `discussion/${page}?externalChatId=${externalChatId}${listId ? `&listId=${listId}` : ''}`;

const toDos = ({ tasks }: ReminderData, now: Date) =>
  (tasks ?? []).flatMap((task) =>
    remind(
      { ...task, timeRange: timeRangeForTask(task) },
      folderPath('to-dos', task.discussion?.externalChatId, task.listId),
      now,
    ),
  );

const repeatingToDos = ({ taskSchedules }: ReminderData, now: Date) =>
  (taskSchedules ?? []).flatMap((series) =>
    remindOfSeries(
      series.minutesBefore,
      now,
      (day, days) => taskScheduleToTasksForReminders(series, days, day),
      () => folderPath('to-dos', series.discussion?.externalChatId, series.listId),
    ),
  );

const eventPath = (event: EventReminderRow) =>
  event.createdFrom
    ? folderPath('events', event.createdFrom.externalChatId, event.listId)
    : `today?date=${format(startOf(event) ?? 0, dateDisplayFormat.numeric)}&view=day`;

const events = ({ events, eventSchedules }: ReminderData, now: Date) => [
  ...translateEventsForReminders(events ?? [], [], '').flatMap((event) =>
    remind(event, eventPath(event), now),
  ),
  ...(eventSchedules ?? []).flatMap((series) =>
    remindOfSeries(
      series.minutesBefore,
      now,
      (day, days) => translateEventsForReminders([], [series], day, days),
      eventPath,
    ),
  ),
];

const folders = ({ folderReminders }: ReminderData) =>
  (folderReminders ?? []).flatMap(({ body, path, rrule }): PlannedNotification[] => {
    const { weekday, start } = readWeeklyRule(rrule);
    if (weekday === undefined || !start) return [];
    const trigger = {
      weekday: weekday + 1,
      hour: start.getHours(),
      minute: start.getMinutes(),
      repeats: true,
    } as const;
    return [{ content: notificationContent(body ?? '', path ?? ''), trigger }];
  });

const RECAP: PlannedNotification = {
  content: notificationContent('🌠 Good evening! View a daily recap of your activity here.', 'activityfeed'),
  trigger: { hour: 20, minute: 0, repeats: true },
};

/** Every rebuild moves it on, so it only comes after a week without the app. */
const comeBack = (now: Date): OneReminder => ({
  content: notificationContent(
    "👏 You're doing great at keeping your family organized! It's been a week since you've been in Tarvo. Tap to jump back in and stay on track...",
    'today?trackingKey=weekly_reengagement',
  ),
  trigger: addDays(now, 7),
});

/** What this device announces by itself, as far as it has room: the later ones are planned on a later day. */
export const plannedReminders = (data: ReminderData, now = new Date()): PlannedNotification[] => {
  const end = startOfDay(addDays(now, DAYS_TO_SCHEDULE + 1));
  const soon = [...repeatingToDos(data, now), ...events(data, now)].filter(({ trigger }) => trigger < end);
  const once = [comeBack(now), ...toDos(data, now), ...soon];
  once.sort((a, b) => a.trigger.getTime() - b.trigger.getTime());
  return [...(data.settings.evening ? [RECAP] : []), ...folders(data), ...once].slice(0, MOST);
};

/** When the last of those rings that come too soon to be planned anew, if there are any. */
export const lastRingBeforePlanning = (data: ReminderData, now = new Date()): Date | undefined => {
  const later = addMilliseconds(now, LEAD);
  return plannedReminders(data, subMilliseconds(now, LEAD))
    .flatMap(({ trigger }) => (trigger instanceof Date && trigger <= later ? trigger : []))
    .at(-1);
};
