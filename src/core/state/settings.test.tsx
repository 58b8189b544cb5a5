import { act, render, screen } from '@testing-library/react';
import { beforeEach, expect, it } from 'vitest';
import { buildConsole } from '@/core/reporting/buildConsole';
import { reactiveCurrentUserId } from './reactiveVariables';
import {
  getAvatarColorForId,
  getSettingsValue,
  loadLocalSettings,
  saveLocalSettings,
  saveSettingsFields,
  useReactiveSettings,
} from './settings';
import { defaultSettings } from './settingsDefaults';

const KEY = 'tarvo-42-app-persisted-data';
const settled = () => act(() => new Promise((resolve) => setTimeout(resolve)));
const stored = async () => {
  await settled();
  return JSON.parse(localStorage.getItem(KEY) ?? '');
};

beforeEach(() => {
  localStorage.clear();
  reactiveCurrentUserId('42');
});

const order = (...tabs: string[]) => ({ navigationSortOrder: tabs });

it.each([
  [
    'a new user',
    undefined,
    { calendar: { suggestions: ['connect-calendar', 'add-family'] }, education: { intro: { show: true } } },
  ],
  ['first tab Home', { defaultTab: 'Home' }, order('Folders', 'Calendar', 'Todos', 'Add', 'MessagesStack')],
  [
    'first tab of the feed',
    { defaultTab: 'ActivityFeed' },
    order('MessagesStack', 'Calendar', 'Todos', 'Add', 'Folders'),
  ],
  [
    'an unknown first tab',
    { defaultTab: 'Nowhere' },
    order('Calendar', 'Todos', 'Add', 'MessagesStack', 'Folders'),
  ],
  ['the former plus button', order('Todos', 'PlusButton', 'Calendar'), order('Todos', 'Add', 'Calendar')],
  [
    'a default folder',
    { defaultFolderTasks: 'abc' },
    { defaultLists: { tasks: { externalChatId: 'abc', listId: '' } } },
  ],
  [
    'lists replace lists',
    { calendar: { weekViewDays: [1, 3], suggestions: [] } },
    { calendar: { weekViewDays: [1, 3], suggestions: [], showTasks: true } },
  ],
  ['a former week start', { calendarWeekStartsOn: 1 }, { calendar: { weekStartsOn: 1 } }],
  [
    'the former toolbelt',
    { toolbelt: { sort: 'favorite' } },
    { dashboard: { favorites: { sortBy: 'most_recent' } } },
  ],
  [
    'colours kept once softened',
    { migrationOmissionKeys: ['calendar-soft-event-colors'], calendar: { colors: { a: 'b' } } },
    { calendar: { colors: { a: 'b' } } },
  ],
  ['a key of a later version', { later: 1 }, { later: 1 }],
])('loads %s', async (_, before, after) => {
  if (before) localStorage.setItem(KEY, JSON.stringify(before));
  const loaded = await loadLocalSettings();
  expect(loaded).toMatchObject(after);
  expect(await stored()).toMatchObject(after);
  expect(await loadLocalSettings()).toEqual(loaded);
});

it('falls back to the defaults when the record is broken, and says so in the log', async () => {
  localStorage.setItem(KEY, '{"calendar":null}');
  await loadLocalSettings();
  expect(buildConsole.read().join('')).toContain('error writing local settings: ----------------------');
  expect(await stored()).toEqual(JSON.parse(JSON.stringify(defaultSettings(true))));
});

const Reader = () => <p>{useReactiveSettings('collaboratingUserColors').ann ?? 'none'}</p>;
const Writer = () => <b>{getAvatarColorForId('ann')}</b>;

it('lets a component save while it draws, and tells the others after the draw', async () => {
  render(
    <>
      <Reader />
      <Writer />
    </>,
  );
  const color = getAvatarColorForId('ann');
  await settled();
  expect(screen.getAllByText(color)).toHaveLength(2);
  expect((await stored()).collaboratingUserColors).toEqual({ ann: color });
});

it('stores the last of several saves, under the user who made them', async () => {
  saveLocalSettings({ currency: 'EUR' });
  saveLocalSettings({ currency: 'CAD' });
  reactiveCurrentUserId('43');
  saveLocalSettings({ currency: 'JPY' });
  expect(getSettingsValue('currency')).toBe('JPY');
  expect((await stored()).currency).toBe('CAD');
  expect(JSON.parse(localStorage.getItem('tarvo-43-app-persisted-data') ?? '').currency).toBe('JPY');
});

it('leaves alone what another tab has stored, and takes it over', async () => {
  await loadLocalSettings();
  const { calendar, ...others } = await stored();
  const chosen = { ...calendar, calendarView: 'month', excludedFolders: { garden: ['ann'] } };
  localStorage.setItem(KEY, JSON.stringify({ ...others, calendar: chosen }));
  saveSettingsFields('calendar', { showTasks: false });
  const both = { ...chosen, showTasks: false };
  expect((await stored()).calendar).toEqual(both);

  saveSettingsFields('calendar', { showWeather: true });
  window.dispatchEvent(new StorageEvent('storage', { key: KEY }));
  await settled();
  expect(getSettingsValue('calendar')).toEqual({ ...both, showWeather: true });

  // What is taken away goes from the store too.
  saveSettingsFields('calendar', { excludedFolders: {} });
  expect((await stored()).calendar.excludedFolders).toEqual({});
});
