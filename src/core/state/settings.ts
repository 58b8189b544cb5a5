import { useSyncExternalStore } from 'react';
import { USER_AVATAR_COLORS } from '@/core/config/constants';
import { buildConsole } from '@/core/reporting/buildConsole';
import { sendError } from '@/core/reporting/crashReporter';
import { defaultSettings, type Settings } from './settingsDefaults';
import { runMigrations, type StoredSettings } from './settingsMigrations';
import { generateStorageKey, getItem, setItem } from './storage';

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

/**
 * Replaces the given keys whole. Components may call this while they draw: the new values hold at once, other
 * components and the store learn of them right after.
 */
export function saveLocalSettings(partial: Partial<Settings>): Promise<StoredSettings> {
  if (changed.size === 0) queueMicrotask(notifyReaders);
  for (const key of Object.keys(partial) as (keyof Settings)[]) {
    if (!(key in cells)) continue;
    Object.assign(cells, { [key]: partial[key] });
    changed.add(key);
  }
  const record = { ...partial, ...cells };
  persist(record);
  return Promise.resolve(record);
}

/** Changes some fields of one settings record as it is now. */
export const saveSettingsFields = <K extends 'calendar' | 'dashboard' | 'todosScreen' | 'weather'>(
  key: K,
  fields: Partial<Settings[K]>,
) => saveLocalSettings({ [key]: { ...cells[key], ...fields } });

const unsaved = new Map<string, StoredSettings>();
let writing = Promise.resolve();

/** One write at a time, in order; what changes before its turn comes is written with it. */
function persist(record: StoredSettings): void {
  const key = generateStorageKey(KEY);
  if (!unsaved.has(key)) writing = writing.then(() => write(key));
  unsaved.set(key, record);
}

async function write(key: string): Promise<void> {
  const record = unsaved.get(key);
  unsaved.delete(key);
  try {
    await setItem(key, JSON.stringify(record), false);
  } catch (error) {
    report('error saving local settings: ----------------------', error);
  }
}

function report(title: string, error: unknown): void {
  for (const line of [title, error, '-'.repeat(50)]) buildConsole.log(line);
  sendError(error);
}

/** Reads the settings of the user who has just signed in. */
export async function loadLocalSettings(): Promise<StoredSettings> {
  try {
    const stored = JSON.parse((await getItem(KEY)) ?? '{}');
    return await saveLocalSettings(runMigrations(merge(defaultSettings(true), stored)));
  } catch (error) {
    report('error writing local settings: ----------------------', error);
    return saveLocalSettings(defaultSettings(true));
  }
}

const isRecord = (value: unknown): value is StoredSettings =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

function merge(base: object, stored: StoredSettings): StoredSettings {
  const merged: StoredSettings = { ...base };
  for (const [key, value] of Object.entries(stored))
    merged[key] = isRecord(merged[key]) && isRecord(value) ? merge(merged[key], value) : value;
  return merged;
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
  saveSettingsFields('calendar', { suggestions: suggestions.filter((other) => other !== key) });
}
