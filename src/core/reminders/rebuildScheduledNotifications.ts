import { cancelAllScheduledNotificationsAsync, scheduleNotificationAsync } from './notifications';
import { plannedReminders, type ReminderData } from './plannedReminders';

let last: Promise<void> = Promise.resolve();

/** One change of the scheduled set after the other, so that they never mix. */
function inTurn(change: () => Promise<unknown>): Promise<void> {
  last = last.then(change).then(
    () => {},
    (error) => console.warn('The reminders could not be scheduled', error),
  );
  return last;
}

export const cancelReminders = (): Promise<void> => inTurn(cancelAllScheduledNotificationsAsync);

/** Replaces everything that is scheduled on this device. */
export const rebuildScheduledNotifications = (
  tasks: ReminderData['tasks'],
  taskSchedules: ReminderData['taskSchedules'],
  events: ReminderData['events'],
  eventSchedules: ReminderData['eventSchedules'],
  settings: ReminderData['settings'],
  folderReminders: ReminderData['folderReminders'],
): Promise<void> =>
  inTurn(async () => {
    const planned = plannedReminders({
      tasks,
      taskSchedules,
      events,
      eventSchedules,
      settings,
      folderReminders,
    });
    await cancelAllScheduledNotificationsAsync();
    await Promise.all(planned.map(({ content, trigger }) => scheduleNotificationAsync(content, trigger)));
  });
