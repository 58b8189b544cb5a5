import { wait } from '@/core/timing/wait';
import { cancelAllScheduledNotificationsAsync, scheduleNotificationAsync } from './notifications';
import { lastRingBeforePlanning, plannedReminders, type ReminderData } from './plannedReminders';

/** The system may take a moment. */
const RINGING = 500;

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
    const data = { tasks, taskSchedules, events, eventSchedules, settings, folderReminders };
    // Cancelled now, what is about to ring would never do so.
    for (let ring = lastRingBeforePlanning(data); ring; ring = lastRingBeforePlanning(data))
      await wait(ring.getTime() - Date.now() + RINGING);
    const planned = plannedReminders(data);
    await cancelAllScheduledNotificationsAsync();
    await Promise.all(planned.map(({ content, trigger }) => scheduleNotificationAsync(content, trigger)));
  });
