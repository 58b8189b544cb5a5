import { useReactiveSettings } from '@/core/state/settings';
import { useCheckHasAllowedNotifications } from './useCheckHasAllowedNotifications';

export type StepKey = 'connect-calendar' | 'add-family' | 'allow-notifications';

/** Whether any of the first steps that people were asked to take is still open. */
export function useHasPendingSteps(): boolean {
  const { suggestions } = useReactiveSettings('calendar');
  const isAllowed = useCheckHasAllowedNotifications();
  if (!suggestions) return true;
  return (
    suggestions.includes('connect-calendar') ||
    suggestions.includes('add-family') ||
    (suggestions.includes('allow-notifications') && !isAllowed)
  );
}
