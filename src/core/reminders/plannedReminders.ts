import { addDays, format, subMinutes } from 'date-fns';
import { DAYS_TO_SCHEDULE } from '@/core/config/constants';
import { dateDisplayFormat } from '@/core/dates/dateDisplayFormat';
import { translateEventsForReminders } from '@/core/dates/eventReminders';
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
  timeRange?: { start: Date; currentOffsetStart?: Date; anytime?: boolean };
}

interface OneReminder extends PlannedNotification {
  trigger: Date;
}

/** An iPhone keeps no more, and drops the others without a word. */
const MOST = 64;
/** Less than this ahead, a reminder is too late to plan. */
const LEAD = 5000;

const startOf = ({ timeRange }: Reminded) => timeRange?.currentOffsetStart ?? timeRange?.start;

function remind(item: Reminded, path: string, now: Date): OneReminder[] {
  const start = startOf(item);
  if (!start) return [];
  return (item.minutesBefore ?? []).flatMap((minutes) => {
    // Every to-do is given ten minutes. When it has no time, that would be just before midnight.
    if (item.timeRange?.anytime && minutes < 60) return [];
    const trigger = subMinutes(start, minutes);
    if (trigger.getTime() <= now.getTime() + LEAD) return [];
    return { content: notificationContent(`Reminder: ${trimTitle(item.emoji, item.name)}`, path), trigger };
  });
}

const folderPath = (page: 'to-dos' | 'events', externalChatId?: string | null, listId?: string | null) =>
  `discussion/${page}?externalChatId=${externalChatId}${listId ? `&listId=${listId}` : ''}`;

const toDos = ({ tasks, taskSchedules }: ReminderData, now: Date) => [
  ...(tasks ?? []).flatMap((task) =>
    remind(
      { ...task, timeRange: timeRangeForTask(task) },
      folderPath('to-dos', task.discussion?.externalChatId, task.listId),
      now,
    ),
  ),
  ...(taskSchedules ?? []).flatMap((series) => {
    const path = folderPath('to-dos', series.discussion?.externalChatId, series.listId);
    return taskScheduleToTasksForReminders(series, DAYS_TO_SCHEDULE).flatMap((occurrence) =>
      remind({ ...occurrence, minutesBefore: series.minutesBefore }, path, now),
    );
  }),
];

const events = (data: ReminderData, now: Date) =>
  translateEventsForReminders(
    data.events ?? [],
    data.eventSchedules ?? [],
    format(now, dateDisplayFormat.numeric),
    DAYS_TO_SCHEDULE,
  ).flatMap((event) => {
    const day = format(startOf(event) ?? now, dateDisplayFormat.numeric);
    const path = event.createdFrom
      ? folderPath('events', event.createdFrom.externalChatId, event.listId)
      : `today?date=${day}&view=day`;
    return remind(event, path, now);
  });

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
  const once = [comeBack(now), ...toDos(data, now), ...events(data, now)];
  once.sort((a, b) => a.trigger.getTime() - b.trigger.getTime());
  return [...(data.settings.evening ? [RECAP] : []), ...folders(data), ...once].slice(0, MOST);
};
