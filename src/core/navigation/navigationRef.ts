import { createNavigationContainerRef } from '@react-navigation/native';
import type { RouteName, Routes } from './routes';

/** For what happens outside any screen: links, taps on notifications, toasts. */
export const navigationRef = createNavigationContainerRef<Routes>();

interface Options {
  pop?: boolean;
}

let waiting = () => {};

/** Opens a route of the root stack, as soon as it stands there: before sign-in, for example, it doesn't. */
export function openRoute<Name extends RouteName>(
  route: Name,
  ...rest: undefined extends Routes[Name]
    ? [params?: Routes[Name], options?: Options]
    : [params: Routes[Name], options?: Options]
): void {
  if (!navigationRef.isReady() || !navigationRef.getRootState()?.routeNames.includes(route)) {
    waiting = () => openRoute(route, ...rest);
    return;
  }
  waiting = () => {};
  (navigationRef.navigate as (name: string, params?: object, options?: Options) => void)(route, ...rest);
}

/** Called whenever the screens have changed. */
export const openWaitingRoute = (): void => waiting();
