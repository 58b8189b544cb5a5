import { followInBrowser } from '@/core/navigation/browserHistory';
import { navigationRef, openWaitingRoute } from '@/core/navigation/navigationRef';
import { Analytics } from '@/core/reporting/analytics';
import { routingInstrumentation } from '@/core/reporting/crashReporter';
import { emitEvent } from '@/core/state/eventBus';
import { reactiveLastSelectedTab } from '@/core/state/reactiveVariables';
import { isInTabBar } from '@/design/navigation/navigationIcons';
import { returnFocus } from '@/platform/focus/returnFocus';

let previous: string | undefined;

/** Screens elsewhere bear the names of tabs too. */
function isDashboardShown(): boolean {
  const root = navigationRef.getRootState();
  return root?.routes[root.index]?.name === 'Dashboard';
}

export function rememberScreen(): void {
  const route = navigationRef.getCurrentRoute();
  previous = route?.name;
  returnFocus(route?.key);
  routingInstrumentation.onRouteChange(previous);
  followInBrowser();
  openWaitingRoute();
}

export function followScreen(): void {
  const route = navigationRef.getCurrentRoute();
  const current = route?.name;
  returnFocus(route?.key);
  if (current !== previous) {
    routingInstrumentation.onRouteChange(current);
    if (isDashboardShown() && isInTabBar(current ?? '')) reactiveLastSelectedTab(current);
    emitEvent('screenChange', current);
    Analytics.track('screen_change', { currentRouteName: current, previousRouteName: previous });
  }
  previous = current;
  followInBrowser();
  openWaitingRoute();
}
