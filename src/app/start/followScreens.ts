import { isTabRoute } from '@/app/navigation/isTabRoute';
import { navigationRef } from '@/app/navigation/navigationRef';
import { Analytics } from '@/app/reporting/analytics';
import { routingInstrumentation } from '@/app/reporting/crashReporter';
import { emitEvent } from '@/app/state/eventBus';
import { reactiveLastSelectedTab } from '@/app/state/reactiveVariables';

let previous: string | undefined;

export function rememberScreen(): void {
  previous = navigationRef.getCurrentRoute()?.name;
  routingInstrumentation.onRouteChange(previous);
}

export function followScreen(): void {
  const current = navigationRef.getCurrentRoute()?.name;
  if (current !== previous) {
    routingInstrumentation.onRouteChange(current);
    if (isTabRoute(current)) reactiveLastSelectedTab(current);
    emitEvent('screenChange', current);
    Analytics.track('screen_change', { currentRouteName: current, previousRouteName: previous });
  }
  previous = current;
}
