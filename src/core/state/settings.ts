import { useSyncExternalStore } from 'react';
import { USER_AVATAR_COLORS } from '@/core/config/constants';
import { buildConsole } from '@/core/reporting/buildConsole';
import { sendError } from '@/core/reporting/crashReporter';
import { watchStored } from '@/platform/storage/watchStored';
import { defaultSettings, type Settings } from './settingsDefaults';
import { runMigrations, type StoredSettings } from './settingsMigrations';
import { deleteItem, generateStorageKey, getItem, setItem } from './storage';

const KEY = 'app/persisted/data';

const cells: Settings = defaultSettings(false);
const readers = new Map<string, Set<() => void>>();
const changed = new Set<string>();

export const getSettingsSnapshot = (): Settings => ({ ...cells });

export const getSettingsValue = <K extends keyof Settings>(key: K): Settings[K] => cells[key];

/** The setting, drawn anew when it changes. */
export function useReactiveSettings<K extends keyof Settings>(key: K): Settings[K] {
  const subscribe = (reader: () => void) => {
    const own = readers.get(key) ?? new Set();
    readers.set(key, own.add(reader));
    return () => void own.delete(reader);
  };
  return useSyncExternalStore(subscribe, () => cells[key]);
}

function notifyReaders(): void {
  const keys = [...changed];
  changed.clear();
  for (const key of keys) for (const reader of [...(readers.get(key) ?? [])]) reader();
}

/** Shows other values from now on. Components may cause this while they draw: the others learn of it right after. */
function show(values: Partial<Settings>): void {
  if (changed.size === 0) queueMicrotask(notifyReaders);
  for (const key of Object.keys(values) as (keyof Settings)[]) {
    if (!(key in cells)) continue;
    Object.assign(cells, { [key]: values[key] });
    changed.add(key);
  }
}

/** Replaces the given keys whole. Only what differs is stored: another tab may have changed the rest. */
export function saveLocalSettings(partial: Partial<Settings>): Promise<StoredSettings> {
  store(generateStorageKey(KEY), difference(cells, { ...cells, ...partial }));
  show(partial);
  return Promise.resolve({ ...partial, ...cells });
}

/** Changes some fields of one settings record as it is now. */
export const saveSettingsFields = <K extends 'calendar' | 'dashboard' | 'todosScreen' | 'weather'>(
  key: K,
  fields: Partial<Settings[K]>,
) => saveLocalSettings({ [key]: { ...cells[key], ...fields } });

/** What has changed and isn't stored yet, for each user. */
const unsaved = new Map<string, StoredSettings>();
let storing = Promise.resolve();

const read = async (key: string): Promise<StoredSettings> => JSON.parse((await getItem(key, false)) ?? '{}');

/** One write at a time, in order; what changes before its turn comes is written with it. */
function store(key: string, change: StoredSettings): void {
  if (Object.keys(change).length === 0) return;
  if (!unsaved.has(key)) storing = storing.then(() => write(key));
  unsaved.set(key, merge(unsaved.get(key) ?? {}, change));
}

async function write(key: string): Promise<void> {
  try {
    const stored = await read(key);
    const record = merge(stored, unsaved.get(key) ?? {});
    unsaved.delete(key);
    await setItem(key, JSON.stringify(record), false);
  } catch (error) {
    unsaved.delete(key);
    report('error saving local settings: ----------------------', error);
  }
}

function report(title: string, error: unknown): void {
  for (const line of [title, error, '-'.repeat(50)]) buildConsole.log(line);
  sendError(error);
}

const toToday = (stored: StoredSettings): Settings => runMigrations(merge(defaultSettings(true), stored));

/** Reads the settings of the user who has just signed in. */
export async function loadLocalSettings(): Promise<StoredSettings> {
  const key = generateStorageKey(KEY);
  await storing;
  try {
    const stored = await read(key);
    const settings = toToday(stored);
    show(settings);
    store(key, difference(stored, settings));
    return settings;
  } catch (error) {
    report('error writing local settings: ----------------------', error);
    await deleteItem(key, false).catch(() => {});
    const settings = defaultSettings(true);
    show(settings);
    store(key, settings);
    return settings;
  }
}

/** Takes over what another tab has stored. */
async function follow(key: string): Promise<void> {
  const settings = toToday(merge(await read(key), unsaved.get(key) ?? {}));
  const others = Object.keys(difference(cells, settings)) as (keyof Settings)[];
  show(Object.fromEntries(others.map((name) => [name, settings[name]])));
}
watchStored((key) => {
  if (key !== generateStorageKey(KEY)) return;
  storing = storing.then(() => follow(key)).catch((error) => console.warn('Unreadable settings', error));
});

const isRecord = (value: unknown): value is StoredSettings =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

function merge(base: object, stored: StoredSettings): StoredSettings {
  const merged: StoredSettings = { ...base };
  for (const [key, value] of Object.entries(stored))
    merged[key] = isRecord(merged[key]) && isRecord(value) ? merge(merged[key], value) : value;
  return merged;
}

/** What `after` has otherwise, field by field; what it lacks is there without a value. */
function difference(before: object, after: object): StoredSettings {
  const found: StoredSettings = {};
  const [old, now] = [before as StoredSettings, after as StoredSettings];
  for (const key of Object.keys({ ...old, ...now })) {
    if (old[key] === now[key]) continue;
    if (isRecord(old[key]) && isRecord(now[key])) {
      const inner = difference(old[key], now[key]);
      if (Object.keys(inner).length > 0) found[key] = inner;
    } else if (JSON.stringify(old[key]) !== JSON.stringify(now[key])) found[key] = now[key];
  }
  return found;
}

export function getAvatarColorForId(id?: string | null): string {
  if (!id) return USER_AVATAR_COLORS[0];
  const colors = getSettingsValue('collaboratingUserColors');
  const known = colors[id];
  if (known) return known;
  const picked = USER_AVATAR_COLORS[Math.floor(Math.random() * USER_AVATAR_COLORS.length)] as string;
  saveLocalSettings({ collaboratingUserColors: { ...colors, [id]: picked } });
  return picked;
}

export function addCalendarSuggestionKey(key: string): void {
  const { suggestions = [] } = getSettingsValue('calendar');
  if (!suggestions.includes(key)) saveSettingsFields('calendar', { suggestions: [...suggestions, key] });
}

export function removeCalendarSuggestionKey(key: string): void {
  const { suggestions = [] } = getSettingsValue('calendar');
  if (suggestions.includes(key))
    saveSettingsFields('calendar', { suggestions: suggestions.filter((other) => other !== key) });
}
