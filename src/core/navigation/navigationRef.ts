import { createNavigationContainerRef } from '@react-navigation/native';
import type { RouteName, Routes } from './routes';

/** For what happens outside any screen: links, taps on notifications, toasts. */
export const navigationRef = createNavigationContainerRef<Routes>();

let waiting = () => {};

/** Opens a route of the root stack, as soon as it stands there: before sign-in, for example, it doesn't. */
export function openRoute(route: RouteName, params?: object, options?: { pop?: boolean }): void {
  if (!navigationRef.isReady() || !navigationRef.getRootState()?.routeNames.includes(route)) {
    waiting = () => openRoute(route, params, options);
    return;
  }
  waiting = () => {};
  (navigationRef.navigate as (name: string, params?: object, options?: object) => void)(
    route,
    params,
    options,
  );
}

/** Called whenever the screens have changed. */
export const openWaitingRoute = (): void => waiting();
