import {
  CommonActions,
  getFocusedRouteNameFromRoute,
  type PartialRoute,
  type Route,
  useNavigation,
} from '@react-navigation/native';
import { goOn } from '@/core/navigation/goOn';
import { navigationRef } from '@/core/navigation/navigationRef';
import { reactiveLastSelectedTab } from '@/core/state/reactiveVariables';

type RouteEntry = PartialRoute<Route<string, object | undefined>>;

/**
 * Gives what lands in a folder: the dashboard beneath it, more screens above it when given. Somebody who has left the
 * calling screen meanwhile isn't called back; it tells whether it went there.
 */
export function useGoToFolder() {
  const navigation = useNavigation();
  return (externalChatId: string, extraRoutes: readonly RouteEntry[] = []): boolean => {
    if (!navigationRef.isReady() || !navigation.isFocused()) return false;
    const dashboard = navigationRef.getRootState()?.routes.find(({ name }) => name === 'Dashboard');
    const tab = (dashboard && getFocusedRouteNameFromRoute(dashboard)) ?? reactiveLastSelectedTab();
    const routes: RouteEntry[] = [
      { name: 'Dashboard', state: tab ? { routes: [{ name: tab }] } : undefined },
      { name: 'Discussion', params: { externalChatId } },
      ...extraRoutes,
    ];
    goOn(() => navigationRef.dispatch(CommonActions.reset({ index: routes.length - 1, routes })));
    return true;
  };
}
