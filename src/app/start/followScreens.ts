import { isTabRoute } from '@/app/navigation/isTabRoute';
import { navigationRef } from '@/app/navigation/navigationRef';
import { Analytics } from '@/app/reporting/analytics';
import { routingInstrumentation } from '@/app/reporting/crashReporter';
import { emitEvent } from '@/app/state/eventBus';
import { reactiveLastSelectedTab } from '@/app/state/reactiveVariables';
import { returnFocus } from '@/platform/returnFocus';

let previous: string | undefined;

export function rememberScreen(): void {
  const route = navigationRef.getCurrentRoute();
  previous = route?.name;
  returnFocus(route?.key);
  routingInstrumentation.onRouteChange(previous);
}

export function followScreen(): void {
  const route = navigationRef.getCurrentRoute();
  const current = route?.name;
  returnFocus(route?.key);
  if (current !== previous) {
    routingInstrumentation.onRouteChange(current);
    if (isTabRoute(current)) reactiveLastSelectedTab(current);
    emitEvent('screenChange', current);
    Analytics.track('screen_change', { currentRouteName: current, previousRouteName: previous });
  }
  previous = current;
}
