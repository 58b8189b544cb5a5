import { useReactiveVar } from '@apollo/client/react';
import { Suspense, useEffect, useEffectEvent } from 'react';
import { loadLater } from '@/app/config/loadLater';
import { AppNavigator } from '@/app/navigation/AppNavigator';
import { setBadgeCountAsync } from '@/app/notifications/notifications';
import { reactiveIsMaintenanceMode } from '@/app/state/reactiveVariables';
import { ActivityIndicatorScreen } from '@/shared/components/primitives/ActivityIndicatorScreen';
import { NotificationContextProvider } from '@/shared/components/toasts/NotificationContext';
import { MaintenanceMode } from './MaintenanceMode';
import { StartupHooks } from './StartupHooks';
import { Unreachable } from './Unreachable';
import { useHideSplashScreen } from './useHideSplashScreen';
import { useKeepTrying } from './useKeepTrying';
import { useLoadLocalSettings } from './useLoadLocalSettings';
import { useSetupCurrentUser } from './useSetupCurrentUser';

const { OnboardingNavigator } = loadLater(() => import('@/features/accounts/onboarding/OnboardingNavigator'));

/** What a signed-in user sees: one of loading, maintenance, or the app itself. */
export function AppContainer() {
  useHideSplashScreen();
  const { data, loading, refetch } = useSetupCurrentUser();
  const settings = useLoadLocalSettings();
  const maintenance = useReactiveVar(reactiveIsMaintenanceMode);
  const currentUser = data?.currentUser;
  const unreachable = useKeepTrying({ missing: !currentUser, loading, load: refetch });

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
  if (unreachable) return <Unreachable onRetry={() => refetch().catch(() => {})} />;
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
