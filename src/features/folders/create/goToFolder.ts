import { CommonActions, type PartialRoute, type Route } from '@react-navigation/native';
import { navigationRef } from '@/app/navigation/navigationRef';

type RouteEntry = PartialRoute<Route<string, object | undefined>>;

/** Lands in a folder from anywhere: the dashboard beneath it, more screens above it when given. */
export function goToFolder(externalChatId: string, extraRoutes: readonly RouteEntry[] = []): void {
  if (!navigationRef.isReady()) return;
  navigationRef.dispatch(({ routes }) => {
    // As it stands, so that it keeps its tab.
    const dashboard = routes.find(({ name }) => name === 'Dashboard') ?? { name: 'Dashboard' };
    const next = [dashboard, { name: 'Discussion', params: { externalChatId } }, ...extraRoutes];
    return CommonActions.reset({ index: next.length - 1, routes: next as RouteEntry[] });
  });
}
