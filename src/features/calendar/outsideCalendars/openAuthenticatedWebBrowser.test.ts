import { expect, test, vi } from 'vitest';
import { emitEvent } from '@/core/state/eventBus';
import { getSettingsValue, saveSettingsFields } from '@/core/state/settings';
import type { Source } from '@/graphql/operations.generated';
import type { ConnectionChange } from './connectionChange';
import { openAuthenticatedWebBrowser } from './openAuthenticatedWebBrowser';

const tell = (action: ConnectionChange['action'], source: Source) =>
  emitEvent('connectedCalendarSubscriptionChanged', { action, source });

function openPage() {
  const [onConnect, onModify, onDisconnect] = [vi.fn(), vi.fn(), vi.fn()];
  openAuthenticatedWebBrowser({ address: new Promise(() => {}), onConnect, onModify, onDisconnect });
  return onConnect;
}

test('only the page opened last hears what comes of it, once, and nothing from before', () => {
  const { excludedCalendars } = getSettingsValue('calendar');
  saveSettingsFields('calendar', { excludedCalendars: { ...excludedCalendars, google: ['excluded'] } });
  tell('connect', 'apple');
  const [closed, open] = [openPage(), openPage()];
  expect(closed).not.toHaveBeenCalled();
  tell('connect', 'google');
  tell('connect', 'teamsnap');
  expect([closed.mock.calls, open.mock.calls]).toEqual([[], [['google']]]);
  expect(getSettingsValue('calendar').excludedCalendars.google).toEqual([]);
});
