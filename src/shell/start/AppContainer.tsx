import { useReactiveVar } from '@apollo/client/react';
import { Suspense, useEffect, useEffectEvent, useState } from 'react';
import { tellChange } from '@/core/data/changes';
import { useLiveUpdates } from '@/core/data/useLiveUpdates';
import { setBadgeCountAsync } from '@/core/reminders/notifications';
import { reactiveIsMaintenanceMode } from '@/core/state/reactiveVariables';
import { useHandleAppStateChange } from '@/core/state/useHandleAppStateChange';
import { loadLater } from '@/core/timing/loadLater';
import { ActivityIndicatorScreen } from '@/design/primitives/ActivityIndicatorScreen';
import { NotificationContextProvider } from '@/design/toasts/NotificationContext';
import { AppNavigator } from '@/shell/navigation/AppNavigator';
import { MaintenanceMode } from './MaintenanceMode';
import { StartupHooks } from './StartupHooks';
import { Unreachable } from './Unreachable';
import { useHideSplashScreen } from './useHideSplashScreen';
import { useLoadLocalSettings } from './useLoadLocalSettings';
import { useSetupCurrentUser } from './useSetupCurrentUser';

const { OnboardingNavigator } = loadLater(() => import('@/features/accounts/onboarding/OnboardingNavigator'));

const PATIENCE_MS = 5000;

/** True once something has gone on for longer than people should be left without a word. */
function useLasting(isGoingOn: boolean): boolean {
  const [hasLasted, setHasLasted] = useState(false);
  if (hasLasted && !isGoingOn) setHasLasted(false);
  useEffect(() => {
    if (!isGoingOn) return;
    const timer = setTimeout(() => setHasLasted(true), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, [isGoingOn]);
  return hasLasted;
}

/** What a signed-in user sees: one of loading, maintenance, or the app itself. */
export function AppContainer() {
  useHideSplashScreen();
  const { currentUser, error } = useSetupCurrentUser();
  useLiveUpdates();
  useHandleAppStateChange({ onActive: () => tellChange() });
  const settings = useLoadLocalSettings();
  const maintenance = useReactiveVar(reactiveIsMaintenanceMode);

  const isUnreachable = useLasting(!currentUser && error !== undefined);

  const badgeCount = currentUser?.totalBadgeCount;
  useEffect(() => {
    if (badgeCount != null) setBadgeCountAsync(badgeCount);
  }, [badgeCount]);

  const loadSettings = useEffectEvent(settings.refetch);
  const userId = currentUser?.id;
  useEffect(() => {
    if (userId) loadSettings();
  }, [userId]);

  if (maintenance) return <MaintenanceMode />;
  if (isUnreachable) return <Unreachable onRetry={() => tellChange()} />;
  if (!currentUser || settings.loading) return <ActivityIndicatorScreen />;
  if (!currentUser.onboarded)
    return (
      <Suspense fallback={<ActivityIndicatorScreen />}>
        <OnboardingNavigator />
      </Suspense>
    );
  return (
    <NotificationContextProvider>
      <StartupHooks />
      <AppNavigator />
    </NotificationContextProvider>
  );
}
