import { useReactiveVar } from '@apollo/client/react';
import { useEffect, useEffectEvent } from 'react';
import { reactiveIsMaintenanceMode } from '@/app/state/reactiveVariables';
import { ActivityIndicatorScreen } from '@/shared/components/primitives/ActivityIndicatorScreen';
import { Text } from '@/shared/components/primitives/Text';
import { MaintenanceMode } from './MaintenanceMode';
import { Unreachable } from './Unreachable';
import { useHideSplashScreen } from './useHideSplashScreen';
import { useKeepTrying } from './useKeepTrying';
import { useLoadLocalSettings } from './useLoadLocalSettings';
import { useSetupCurrentUser } from './useSetupCurrentUser';

/** What a signed-in user sees: one of loading, maintenance, or the app itself. */
export function AppContainer() {
  useHideSplashScreen();
  const { data, loading, refetch } = useSetupCurrentUser();
  const settings = useLoadLocalSettings();
  const maintenance = useReactiveVar(reactiveIsMaintenanceMode);
  const currentUser = data?.currentUser;
  const unreachable = useKeepTrying({ missing: !currentUser, loading, load: refetch });

  const loadSettings = useEffectEvent(settings.refetch);
  const userId = currentUser?.id;
  useEffect(() => {
    if (userId) loadSettings();
  }, [userId]);

  if (maintenance) return <MaintenanceMode />;
  if (unreachable) return <Unreachable onRetry={refetch} />;
  if (!currentUser || settings.loading) return <ActivityIndicatorScreen />;
  return <Text>Signed in as {currentUser.firstName}</Text>;
}
