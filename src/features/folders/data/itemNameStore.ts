// Names of items used before, for each folder: what a new item may be called is suggested from them.
import { sendError } from '@/core/reporting/crashReporter';
import { getItem, setItem } from '@/core/state/storage';
import type { ListTypeEnum } from '@/graphql/operations.generated';

type NamesByFolder = Record<string, readonly string[]>;

const keyOf = (listType: ListTypeEnum) =>
  listType === 'CheckList' ? 'app/autocomplete/checklist' : 'app/autocomplete/todolist';

async function read(key: string): Promise<NamesByFolder> {
  const text = await getItem(key);
  if (!text) return {};
  try {
    const names: unknown = JSON.parse(text);
    if (names && typeof names === 'object' && !Array.isArray(names)) return names as NamesByFolder;
  } catch {}
  // The text itself holds what people wrote: it stays on the device.
  sendError('Autocomplete JSON.parse failed');
  return {};
}

let lastSave: Promise<unknown> = Promise.resolve();

/** Adds names to those of a folder. */
export function save(names: readonly string[], listType: ListTypeEnum, folderId: string): Promise<void> {
  const key = keyOf(listType);
  // One after the other: two that overlap would lose the names of one.
  const saving = lastSave.then(async () => {
    const stored = await read(key);
    const known = stored[folderId] ?? [];
    const all = [...new Set([...known, ...names])];
    if (all.length > known.length) await setItem(key, JSON.stringify({ ...stored, [folderId]: all }));
  });
  lastSave = saving.catch(() => {});
  return saving;
}

export async function readItemNames(
  listType: ListTypeEnum,
  folderId: string | undefined,
): Promise<readonly string[]> {
  return folderId ? ((await read(keyOf(listType)))[folderId] ?? []) : [];
}
