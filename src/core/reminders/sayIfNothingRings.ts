import { showAlert } from '@/core/state/dialogs';
import { getSettingsValue, removeCalendarSuggestionKey } from '@/core/state/settings';
import { browserAnswer } from '@/platform/notifications/browserAnswer';

const REASONS: Record<string, string> = {
  insecure:
    "Browsers allow them only for pages whose address begins with https. Tarvo's address here doesn't; whoever has set it up can change that.",
  none: 'This browser shows no notifications, like most on phones. Browsers on a computer do.',
};

/** For wherever people ask to be notified. Tells whether it was said; then nothing asks them to do it any more. */
export function sayIfNothingRings(): boolean {
  const reason = REASONS[browserAnswer() ?? ''];
  if (!reason) return false;
  showAlert("Reminders can't ring here", reason);
  removeCalendarSuggestionKey('allow-notifications');
  return true;
}

/** For whoever has planned a reminder, as long as they are still asked to allow notifications. */
export function sayIfReminderStaysSilent(): void {
  if (getSettingsValue('calendar').suggestions?.includes('allow-notifications')) sayIfNothingRings();
}
