import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationState,
  type PartialState,
} from '@react-navigation/native';
import { closeMenus } from './openMenus';
import type { RouteName, Routes } from './routes';

/** For what happens outside any screen: links, taps on notifications, toasts. */
export const navigationRef = createNavigationContainerRef<Routes>();

interface Options {
  /** Closes all else that lies above the dashboard. */
  alone?: boolean;
}

let waiting = () => {};

/** Opens a route of the root stack, as soon as it stands there: before sign-in, for example, it doesn't. */
export function openRoute<Name extends RouteName>(
  route: Name,
  ...rest: undefined extends Routes[Name]
    ? [params?: Routes[Name], options?: Options]
    : [params: Routes[Name], options?: Options]
): void {
  const root = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  if (!root?.routeNames.includes(route)) {
    waiting = () => openRoute(route, ...rest);
    return;
  }
  waiting = () => {};
  closeMenus();
  const [params, { alone } = {}] = rest;
  const dashboard = root.routes.find(({ name }) => name === 'Dashboard');
  if (alone && dashboard && route !== 'Dashboard') {
    const state = { index: 1, routes: [dashboard, { name: route, params }] } as PartialState<NavigationState>;
    navigationRef.dispatch({ ...CommonActions.reset(state), target: root.key });
    return;
  }
  // The dashboard stands once, at the bottom.
  const options = { pop: route === 'Dashboard' };
  (navigationRef.navigate as (name: string, params?: object, options?: object) => void)(
    route,
    params,
    options,
  );
}

/** Called whenever the screens have changed. */
export const openWaitingRoute = (): void => waiting();
