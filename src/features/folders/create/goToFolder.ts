import {
  CommonActions,
  getFocusedRouteNameFromRoute,
  type PartialRoute,
  type Route,
} from '@react-navigation/native';
import { navigationRef } from '@/core/navigation/navigationRef';
import { reactiveLastSelectedTab } from '@/core/state/reactiveVariables';

type RouteEntry = PartialRoute<Route<string, object | undefined>>;

/** Lands in a folder from anywhere: the dashboard beneath it, more screens above it when given. */
export function goToFolder(externalChatId: string, extraRoutes: readonly RouteEntry[] = []): void {
  if (!navigationRef.isReady()) return;
  const dashboard = navigationRef.getRootState()?.routes.find(({ name }) => name === 'Dashboard');
  const tab = (dashboard && getFocusedRouteNameFromRoute(dashboard)) ?? reactiveLastSelectedTab();
  const routes: RouteEntry[] = [
    { name: 'Dashboard', state: tab ? { routes: [{ name: tab }] } : undefined },
    { name: 'Discussion', params: { externalChatId } },
    ...extraRoutes,
  ];
  navigationRef.dispatch(CommonActions.reset({ index: routes.length - 1, routes }));
}
