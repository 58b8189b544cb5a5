import { useReactiveVar } from '@apollo/client/react';
import { useEffect, useEffectEvent } from 'react';
import { DAYS_TO_SCHEDULE } from '@/core/config/constants';
import { concernsDays } from '@/core/data/changes';
import { onLogout } from '@/core/session/logout';
import { reactiveCurrentUserId } from '@/core/state/reactiveVariables';
import { useHandleAppStateChange } from '@/core/state/useHandleAppStateChange';
import { useToday } from '@/core/state/useToday';
import { TaskStatus, useRemindersQuery } from '@/graphql/operations.generated';
import { setBadgeCountAsync } from './notifications';
import { cancelReminders, rebuildScheduledNotifications } from './rebuildScheduledNotifications';
import { type DoneToDo, withoutDone } from './withoutDone';

onLogout(() => Promise.all([cancelReminders(), setBadgeCountAsync(0)]));

/** Plans the reminders of this device, anew each day and whenever those that the server knows differ, or what is `done`. */
export function useUpdateReminders(done: readonly DoneToDo[]): void {
  const userId = useReactiveVar(reactiveCurrentUserId) ?? '';
  const today = useToday();
  const { data } = useRemindersQuery({
    variables: {
      userIds: [userId],
      ownerId: userId,
      status: TaskStatus.pending,
      date: 'today',
      endDate: `today+${DAYS_TO_SCHEDULE}`,
    },
    skip: !userId,
    refetchOn: concernsDays,
  });
  const plan = () => {
    const { pushNotificationSetting, reminders = null } = data?.currentUser ?? {};
    if (!data || !pushNotificationSetting) return;
    const { tasks, taskSchedules } = withoutDone(data, done);
    rebuildScheduledNotifications(
      tasks,
      taskSchedules,
      data.dailyPlanItems,
      data.userFamilyDuties,
      pushNotificationSetting,
      reminders,
    );
  };
  const planAnew = useEffectEvent(plan);
  const doneText = JSON.stringify(done);
  // biome-ignore lint/correctness/useExhaustiveDependencies: these are the reasons.
  useEffect(() => planAnew(), [data, doneText, today]);
  // One of them counts from the last visit.
  useHandleAppStateChange({ onActive: plan });
}
