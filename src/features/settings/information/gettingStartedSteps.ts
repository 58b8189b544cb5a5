import { useCanOpen } from '@/core/navigation/navigationHelpers';
import { useReactiveSettings } from '@/core/state/settings';
import { useCheckHasAllowedNotifications } from './useCheckHasAllowedNotifications';

export type StepKey = 'connect-calendar' | 'add-family' | 'allow-notifications';

/** Whether any of the first steps that people were asked to take is still open. */
export function useHasPendingSteps(): boolean {
  const canOpen = useCanOpen();
  const { suggestions } = useReactiveSettings('calendar');
  const isAllowed = useCheckHasAllowedNotifications();
  if (!suggestions) return true;
  const isPending: Record<StepKey, boolean> = {
    'connect-calendar': canOpen('CalendarSettingsStack'),
    'add-family': true,
    'allow-notifications': !isAllowed,
  };
  return suggestions.some((key) => isPending[key as StepKey]);
}
