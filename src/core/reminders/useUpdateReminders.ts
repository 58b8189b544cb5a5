import { addDays, format } from 'date-fns';
import { DAYS_TO_SCHEDULE } from '@/core/config/constants';
import { dateDisplayFormat } from '@/core/dates/dateDisplayFormat';
import { onLogout } from '@/core/session/logout';
import {
  reactiveApolloClient,
  reactiveAuthenticated,
  reactiveCurrentUserId,
} from '@/core/state/reactiveVariables';
import { RemindersDocument, TaskStatus } from '@/graphql/operations.generated';
import { setBadgeCountAsync } from './notifications';
import { cancelReminders, rebuildScheduledNotifications } from './rebuildScheduledNotifications';

let started = 0;
let newest = 0;

onLogout(() => {
  // What was asked for before must not come back after the logout.
  newest = ++started;
  return Promise.all([cancelReminders(), setBadgeCountAsync(0)]);
});

async function updateReminders(): Promise<void> {
  const userId = reactiveCurrentUserId();
  const client = reactiveApolloClient();
  if (!userId || !client || !reactiveAuthenticated()) return;
  const own = ++started;
  const today = new Date();
  const day = (date: Date) => format(date, dateDisplayFormat.numeric);
  const { data } = await client
    .query({
      query: RemindersDocument,
      fetchPolicy: 'network-only',
      // An answer that is already on its way may lack the change that this is about.
      context: { queryDeduplication: false },
      variables: {
        userIds: [userId],
        ownerId: userId,
        status: TaskStatus.pending,
        date: day(today),
        endDate: day(addDays(today, DAYS_TO_SCHEDULE)),
      },
    })
    .catch(() => ({ data: undefined }));
  // Answers may overtake each other.
  if (!data?.currentUser?.pushNotificationSetting || own < newest) return;
  newest = own;
  await rebuildScheduledNotifications(
    data.tasks,
    data.taskSchedules,
    data.dailyPlanItems,
    data.userFamilyDuties,
    data.currentUser.pushNotificationSetting,
    data.currentUser.reminders,
  );
}

/** Gives the callback that brings the reminders in line with the server, after anything that has some has changed. */
export const useUpdateReminders = () => updateReminders;
