import { useReactiveVar } from '@apollo/client/react';
import { useEffect, useEffectEvent } from 'react';
import { tellChange } from '@/core/data/changes';
import { useLiveUpdates } from '@/core/data/useLiveUpdates';
import { setBadgeCountAsync } from '@/core/reminders/notifications';
import { reactiveIsMaintenanceMode } from '@/core/state/reactiveVariables';
import { useHandleAppStateChange } from '@/core/state/useHandleAppStateChange';
import { loadLater } from '@/core/timing/loadLater';
import { WaitForCode } from '@/core/timing/WaitForCode';
import { useLingering } from '@/design/modals/useLingering';
import { ActivityIndicatorScreen } from '@/design/primitives/ActivityIndicatorScreen';
import { NotificationContextProvider } from '@/design/toasts/NotificationContext';
import { AppNavigator } from '@/shell/navigation/AppNavigator';
import { MaintenanceMode } from './MaintenanceMode';
import { StartupHooks } from './StartupHooks';
import { Unreachable } from './Unreachable';
import { useFirstAnswers } from './useFirstAnswers';
import { useHideSplashScreen } from './useHideSplashScreen';
import { useLoadLocalSettings } from './useLoadLocalSettings';
import { useSetupCurrentUser } from './useSetupCurrentUser';

const { OnboardingNavigator } = loadLater(() => import('@/features/accounts/onboarding/OnboardingNavigator'));

/** One lost request is no reason to say that the server can't be reached. */
const PATIENCE_MS = 5000;

/**
 * What a signed-in user sees. Nothing takes the place of the app once it is there: what keeps it from working lies over
 * it.
 */
export function AppContainer() {
  useHideSplashScreen();
  const { currentUser, error } = useSetupCurrentUser();
  const isWaiting = useFirstAnswers(currentUser != null);
  useLiveUpdates(currentUser?.id);
  useHandleAppStateChange({ onActive: () => tellChange() });
  const settings = useLoadLocalSettings();
  const maintenance = useReactiveVar(reactiveIsMaintenanceMode);

  const isReachable = useLingering(currentUser != null || !error, PATIENCE_MS);

  const badgeCount = currentUser?.totalBadgeCount;
  useEffect(() => {
    if (badgeCount != null) setBadgeCountAsync(badgeCount);
  }, [badgeCount]);

  const loadSettings = useEffectEvent(settings.refetch);
  const userId = currentUser?.id;
  useEffect(() => {
    if (userId) loadSettings();
  }, [userId]);

  return (
    <>
      <WaitForCode fallback={<ActivityIndicatorScreen />}>
        {!currentUser || settings.loading || isWaiting ? (
          <ActivityIndicatorScreen />
        ) : currentUser.onboarded ? (
          <NotificationContextProvider>
            <StartupHooks />
            <AppNavigator />
          </NotificationContextProvider>
        ) : (
          <OnboardingNavigator />
        )}
      </WaitForCode>
      {maintenance ? <MaintenanceMode /> : !isReachable && <Unreachable onRetry={() => tellChange()} />}
    </>
  );
}
