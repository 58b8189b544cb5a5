// Carry the settings of earlier versions over. All run at every load, so each leaves today's shape as it is.
import { DEFAULT_TAB_ORDER, type Settings } from './settingsDefaults';

/** Settings as some version stored them. */
// biome-ignore lint/suspicious/noExplicitAny: shapes of the past have no types; a surprise fails the load, which falls back
export type StoredSettings = Record<string, any>;

type Migration = (record: StoredSettings) => StoredSettings;

/** A migration that changes its own copy. */
const onCopy =
  (change: (copy: StoredSettings) => void): Migration =>
  (record) => {
    const copy = structuredClone(record);
    change(copy);
    return copy;
  };

export const hasMigrationOmissionKey = (record: StoredSettings, key: string): boolean =>
  record.migrationOmissionKeys.includes(key);
export const addMigrationOmissionKey = (record: StoredSettings, key: string): string[] => [
  ...new Set<string>([...record.migrationOmissionKeys, key]),
];

export const education = onCopy((copy) => {
  for (const [topic, state] of Object.entries<StoredSettings>(copy.education))
    if ('lastViewed' in state)
      copy.education[topic] = { show: state.show, seenInAppVersion: state.seenInAppVersion };
});

const RENAMED_TABS: Record<string, string> = {
  SettingsStack: 'MessagesStack',
  ActivityFeed: 'MessagesStack',
  Home: 'Folders',
};

export const defaultTab = onCopy((copy) => {
  if (copy.defaultTab) copy.defaultTab = RENAMED_TABS[copy.defaultTab] ?? copy.defaultTab;
});

const REMOVED_FILTERS = [
  'requestedCalendarIntegrations',
  'selectedUsersFilter',
  'googleEventsVisible',
  'appleEventsVisible',
  'outlookEventsVisible',
  'exchangeEventsVisible',
  'office365EventsVisible',
  'todosOnCalendarVisible',
  'mealPlansOnCalendarVisible',
];

export const calendarFilters = onCopy((copy) => {
  if (copy.calendarWeekStartsOn) {
    copy.calendar.weekStartsOn = copy.calendarWeekStartsOn;
    delete copy.calendarWeekStartsOn;
  }
  if (copy.mobileCalendarView) {
    copy.calendar.calendarView = copy.mobileCalendarView;
    delete copy.mobileCalendarView;
  }
  for (const key of REMOVED_FILTERS) delete copy[key];
});

export const defaultFoldersToDefaultLists = onCopy((copy) => {
  for (const [key, kind] of [
    ['defaultFolderEvents', 'events'],
    ['defaultFolderTasks', 'tasks'],
  ] as const) {
    if (!copy[key]) continue;
    copy.defaultLists[kind] = { externalChatId: copy[key], listId: '' };
    delete copy[key];
  }
});

export const calendarSuggestions = onCopy((copy) => {
  copy.calendar.suggestions ??= ['connect-calendar', 'add-family'];
});

const SOFT_COLORS_KEY = 'calendar-soft-event-colors';

export const calendarSoftEventColors: Migration = (record) =>
  hasMigrationOmissionKey(record, SOFT_COLORS_KEY) ? record : softenEventColors(record);

const softenEventColors = onCopy((copy) => {
  copy.calendar.colors = {};
  if (copy.calendar.highContrastColors) {
    copy.calendar.softEventColors = copy.calendar.highContrastColors;
    delete copy.calendar.highContrastColors;
  }
  copy.migrationOmissionKeys = addMigrationOmissionKey(copy, SOFT_COLORS_KEY);
});

export const customNavigation = onCopy((copy) => {
  if (copy.defaultTab) {
    const others = DEFAULT_TAB_ORDER.filter((tab) => tab !== copy.defaultTab);
    const known = others.length < DEFAULT_TAB_ORDER.length;
    copy.navigationSortOrder = known ? [copy.defaultTab, ...others] : [...DEFAULT_TAB_ORDER];
    delete copy.defaultTab;
  }
  copy.navigationSortOrder = copy.navigationSortOrder.map((tab: string) =>
    tab === 'PlusButton' ? 'Add' : tab,
  );
});

export const dashboardSettings = onCopy((copy) => {
  const { dashboard, folderList, toolbelt } = copy;
  if (folderList?.sort) {
    dashboard.folders.sortBy = folderList.sort;
    delete copy.folderList;
  }
  if (toolbelt?.sort === 'most_recent' || toolbelt?.sort === 'favorite') {
    const list = toolbelt.sort === 'favorite' ? dashboard.favorites : dashboard.tools;
    list.sortBy = 'most_recent';
    delete copy.toolbelt;
  }
  if (dashboard.lastViewed) {
    dashboard.findTabView = dashboard.lastViewed;
    delete dashboard.lastViewed;
  }
});

export const runMigrations = (record: StoredSettings): Settings =>
  [
    education,
    defaultTab,
    calendarFilters,
    defaultFoldersToDefaultLists,
    calendarSuggestions,
    calendarSoftEventColors,
    customNavigation,
    dashboardSettings,
  ].reduce((migrated, migrate) => migrate(migrated), record) as Settings;
