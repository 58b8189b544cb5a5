import { type NavigationProp, StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { goOn } from './goOn';
import { navigationRef, openRoute } from './navigationRef';
import type { NestedScreen, RouteName, Routes } from './routes';

type DashboardTab = 'Calendar' | 'Todos' | 'MessagesStack' | 'Folders';
type Navigation = Pick<NavigationProp<Routes>, 'getState' | 'getParent' | 'dispatch'>;

/** Shows a tab of the dashboard and closes whatever lies above the dashboard. */
export const showTab = <Tab extends DashboardTab>(screen: Tab, params?: Routes[Tab]): void =>
  openRoute('Dashboard', { screen, params } as NestedScreen<Tab>);

interface NavigatorState {
  key?: string;
  index?: number;
  routes: readonly { key?: string; state?: NavigatorState }[];
}

const routesIn = ({ routes, index = 0 }: NavigatorState): string[] => {
  const { key, state } = routes[index] ?? {};
  return key ? [key, ...(state ? routesIn(state) : [])] : [];
};

function routesBehind({ routes, index = 0 }: NavigatorState): string[] {
  const { key = '', state } = routes[index] ?? {};
  const inside = state ? routesBehind(state) : [];
  return inside.length > 0 ? [key, ...inside] : routesIn({ routes, index: index - 1 });
}

/** The keys of the routes that are seen once the screen in front has closed. */
export function routesBeneath(): string[] {
  const root = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  return root ? routesBehind(root) : [];
}

/** The route that holds a navigator. Only the container knows what is inside the routes. */
function holderOf(navigatorKey: string, navigator: NavigatorState | undefined): string | undefined {
  for (const { key, state } of navigator?.routes ?? []) {
    const holder = state?.key === navigatorKey ? key : holderOf(navigatorKey, state);
    if (holder) return holder;
  }
  return undefined;
}

/**
 * Removes a screen, wherever it stands by now, with as many beneath it as asked for; the last of a nested navigator
 * takes its holder along.
 */
export function closeRoute(navigation: Navigation, key: string, count = 1): void {
  const state = navigation.getState();
  const index = state?.routes.findIndex((route) => route.key === key) ?? -1;
  if (!state || index < 0) return;
  if (index >= count) {
    goOn(() => navigation.dispatch({ ...StackActions.pop(count), source: key, target: state.key }));
    return;
  }
  const parent = navigation.getParent();
  const holder = parent && holderOf(state.key, navigationRef.getRootState());
  if (holder) closeRoute(parent as Navigation, holder);
}

/** Closes the calling screen, or several up to it. Pressed twice, it doesn't close the screen beneath as well. */
export function useCloseScreen(count = 1): () => void {
  const navigation = useNavigation<NavigationProp<Routes>>();
  const { key } = useRoute();
  return () => closeRoute(navigation, key, count);
}

/** Tells whether a route can be reached from here. What would lead to a missing screen isn't shown. */
export function useCanOpen(): (route: RouteName) => boolean {
  const navigation = useNavigation<NavigationProp<Routes>>();
  return (route) => {
    for (let level: Navigation | undefined = navigation; level; level = level.getParent()) {
      const names: readonly string[] | undefined = level.getState()?.routeNames;
      if (names?.includes(route)) return true;
    }
    return false;
  };
}
