import type { LinkingOptions, NavigationState, PartialState } from '@react-navigation/native';
import { createURL } from 'expo-linking';
import { Linking } from 'react-native';
import { extra } from '@/core/config/buildConfig';
import { startPath } from '@/platform/history/history';
import { type Destination, readLink, writeLink } from './links';
import { openRoute } from './navigationRef';
import type { RouteName, Routes } from './routes';

const HOSTS = [extra.tarvo?.webAppHost, extra.branchIOAppDomain].filter(Boolean);
// For a built app it puts the slash of a path behind those of the scheme; links have none there.
const OWN = createURL('/').replace(':///', '://');
const PREFIXES = [OWN, ...HOSTS.map((host) => `https://${host}`)];

/** Parameters of a route that holds screens of its own: it knows which one it starts on, and that one's. */
const paramsOf = ({ screen, params }: Destination) => (screen ? { screen, params } : params);

type State = NavigationState | PartialState<NavigationState>;
type Route = State['routes'][number];

function toState(destination: Destination): PartialState<NavigationState> {
  const { route, screen, tab, params } = destination;
  const linked = {
    name: route,
    params: paramsOf(destination),
    state: screen && { routes: [{ name: screen, params }] },
  };
  const dashboard = { name: 'Dashboard', state: tab && { routes: [{ name: tab }] } };
  return { routes: route === 'Dashboard' ? [linked] : [dashboard, linked] };
}

const focused = ({ routes, index = routes.length - 1 }: State): Route | undefined => routes[index];

/** The address of the topmost screen that has one. */
function toPath({ routes }: State): string {
  for (const route of [...routes].reverse()) {
    const inner = route.state && focused(route.state as State);
    const { screen, params } = (route.params ?? {}) as { screen?: string; params?: object };
    // A screen may have dropped what it was opened with.
    const given = inner?.name === screen ? undefined : params;
    const values = { ...route.params, ...given, ...inner?.params };
    const path = writeLink(route.name, inner?.name ?? screen, values);
    if (path) return path;
  }
  return '/';
}

/** Opens a path of the app's links while the app runs. */
export function openPath(path: string): void {
  const destination = readLink(path);
  if (destination) openRoute(destination.route, paramsOf(destination) as Routes[RouteName]);
}

/** Opens a path with only the dashboard beneath it; the dashboard itself, if the path leads nowhere. */
export function openPathAlone(path: string): void {
  const destination = readLink(path) ?? { route: 'Dashboard', params: {} };
  openRoute(destination.route, paramsOf(destination) as Routes[RouteName], { alone: true });
}

function openUrl({ url }: { url: string }): void {
  const prefix = PREFIXES.find((known) => url.startsWith(known));
  if (prefix) openPath(url.slice(prefix.length));
}

function readState(path: string): PartialState<NavigationState> | undefined {
  const destination = readLink(path);
  return destination && toState(destination);
}

const START = startPath();

/** For the navigation container. In a browser it only reads the first address; `browserHistory` keeps the others. */
export const linking: LinkingOptions<Routes> = {
  enabled: START === undefined,
  prefixes: PREFIXES,
  config: { initialRouteName: 'Dashboard', screens: {} },
  getStateFromPath: readState,
  getPathFromState: toPath,
  subscribe: () => {
    const subscription = Linking.addEventListener('url', openUrl);
    return () => subscription.remove();
  },
};

/** Opens an address from outside: a place in the app, a page of the web, or a letter or call to somebody. Nothing else. */
export function openLink(url: string): void {
  const prefix = ['tarvo://', ...PREFIXES].find((known) => url.startsWith(known));
  const path = prefix && url.slice(prefix.length);
  if (path && readLink(path)) openPath(path);
  else if (/^(https?:\/\/|mailto:|tel:)/i.test(url)) Linking.openURL(url).catch(() => {});
}

/** What a browser shows first. Phones ask the system. */
export const initialState = START === undefined ? undefined : readState(START);
