import { useEffect } from 'react';
import { concatMap } from 'rxjs';
import { chatTasks } from '@/core/chat/chatTasks';
import { useLostMessages } from '@/core/chat/useLostMessages';
import { apolloCache } from '@/core/data/cachePersistence';
import { contacts } from '@/core/data/changes';
import { startSending } from '@/core/data/outbox';
import { useCurrentUser } from '@/core/data/useCurrentUser';
import { openRoute } from '@/core/navigation/navigationRef';
import { useHandleNotifications } from '@/core/reminders/useHandleNotifications';
import { useUpdateReminders } from '@/core/reminders/useUpdateReminders';
import { requestStoreReview } from '@/core/reporting/requestStoreReview';
import { atEachHour } from '@/core/state/atEachStart';
import { getSettingsValue, saveLocalSettings } from '@/core/state/settings';
import { useHandleAppStateChange } from '@/core/state/useHandleAppStateChange';
import { loadAhead } from '@/core/timing/loadLater';
import { assetImages } from '@/design/images/assetImages';
import { unsentOf, useUnsentNotice } from '@/design/toasts/useUnsentNotice';
import { useInviteByToken } from '@/features/accounts/invites/useInviteByToken';
import { useConnectedCalendarsSubscription } from '@/features/calendar/outsideCalendars/useConnectedCalendarsSubscription';
import { expenseRows } from '@/features/expenses/expenseRows';
import { newItems } from '@/features/lists/quickAdd/newItems';
import { updateOverdueAsOfDate } from '@/features/lists/todosTab/todosQuery';
import { newWords } from '@/features/notes/mixTexts';
import { noteTexts, useLostTexts } from '@/features/notes/noteTexts';
import { ticks, useDoneToDos } from '@/features/tools/ticks/ticks';
import { fetchPictures } from '@/platform/views/shippedPictures';
import { paceStoreReview } from './storeReview';

function useRequestStoreReview(): void {
  useHandleAppStateChange({
    onActive: () => {
      const pacing = getSettingsValue('inAppReviewSettings');
      const { next, request } = paceStoreReview(pacing, new Date());
      if (request) requestStoreReview().catch(() => {});
      if (next !== pacing) saveLocalSettings({ inAppReviewSettings: next });
    },
  });
}

function useCheckForInviteToken(): void {
  const { currentUser } = useCurrentUser();
  const { invite } = useInviteByToken();
  const userId = currentUser?.id;
  const senderId = invite?.sender?.id;
  useEffect(() => {
    if (userId && senderId && userId !== senderId) openRoute('InviteStack', { screen: 'ReviewInvite' });
  }, [userId, senderId]);
}

/** What runs beside the screens of the signed-in app. */
export function StartupHooks() {
  useHandleNotifications();
  useUpdateReminders(useDoneToDos());
  useHandleAppStateChange({ onActive: updateOverdueAsOfDate, onBackgrounded: apolloCache.save });
  useEffect(() => atEachHour(updateOverdueAsOfDate), []);
  useRequestStoreReview();
  useCheckForInviteToken();
  useUnsentNotice([
    ...unsentOf(ticks, ticks.useAll(), () => 'What you have ticked', 'saved'),
    ...unsentOf(
      newItems,
      newItems.useAll(),
      ({ name, listName }, isRefused) => (isRefused && listName ? `${name} to ${listName}` : name),
      'added',
    ),
    ...unsentOf(
      expenseRows,
      expenseRows.useAll(),
      ({ name, listName }, isRefused) =>
        `${name || 'An expense'}${isRefused && listName ? ` in ${listName}` : ''}`,
      'saved',
    ),
    ...unsentOf(noteTexts, useLostTexts(), ({ before, body }) => newWords(before, body) || 'A note', 'saved'),
    ...unsentOf(chatTasks, useLostMessages(), (task) => ('text' in task && task.text) || 'A message', 'sent'),
  ]);
  useConnectedCalendarsSubscription();
  useEffect(() => {
    startSending();
    loadAhead();
  }, []);
  useEffect(() => {
    const fetching = contacts.pipe(concatMap(() => fetchPictures(assetImages))).subscribe();
    return () => fetching.unsubscribe();
  }, []);
  return null;
}
