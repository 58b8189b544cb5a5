import { showAlert } from '@/core/state/dialogs';
import { canNotify } from '@/platform/notifications/canNotify';

/** For wherever people ask to be notified. Tells whether it was said. */
export function sayIfNothingRings(): boolean {
  if (canNotify()) return false;
  showAlert(
    "Reminders can't ring here",
    "Browsers allow them only for pages whose address begins with https. Tarvo's address here doesn't; whoever has set it up can change that.",
  );
  return true;
}
