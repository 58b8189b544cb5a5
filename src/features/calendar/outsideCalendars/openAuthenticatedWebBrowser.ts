import { openOutside } from '@/core/navigation/openOutside';
import { Analytics } from '@/core/reporting/analytics';
import { showAlert } from '@/core/state/dialogs';
import { addListener } from '@/core/state/eventBus';
import { getSettingsValue, saveSettingsFields } from '@/core/state/settings';
import type { Source } from '@/graphql/operations.generated';
import { closeWebPage } from '@/platform/network/openWebPage';
import type { ConnectionChange } from './connectionChange';

interface ConnectionPage {
  address: Promise<string>;
  onConnect: (source: Source) => void;
  onModify: () => void;
  onDisconnect: () => void;
}

const listen = (listener: (change: ConnectionChange) => void) =>
  addListener('connectedCalendarSubscriptionChanged', listener);

let stopListening = () => {};

/**
 * Opens the page on which calendars of a provider are connected, and waits for what comes of it, also once the page
 * is closed. A page that is opened later takes its place.
 */
export function openAuthenticatedWebBrowser({ address, onConnect, onModify, onDisconnect }: ConnectionPage) {
  stopListening();
  // What nobody has heard until now happened before this page.
  listen(() => {})();
  stopListening = listen(({ action, source }) => {
    stopListening();
    closeWebPage();
    if (action === 'connect') {
      const { excludedCalendars } = getSettingsValue('calendar');
      saveSettingsFields('calendar', { excludedCalendars: { ...excludedCalendars, [source]: [] } });
      Analytics.track('connect_cal_successful', { type: source });
      onConnect(source);
    } else if (action === 'modify') {
      Analytics.track('modify_cal_successful', { type: source });
      onModify();
    } else {
      Analytics.track('disconnect_cal_successful', { type: source });
      onDisconnect();
    }
  });
  const stop = stopListening;
  openOutside(address).catch(() => {
    stop();
    showAlert("The page couldn't be opened", 'Please try again when you are connected.');
  });
}
