// Occurrences that were worked out once: in memory while the app runs, and in the synchronous store for its next start.
import type { RRuleSet } from 'rrule';
import { occurrencesBetween } from '@/core/dates/occurrencesBetween';
import { allKeys, deleteItemSync, getItemSync, setItemSync } from '@/platform/storage/keyValueStore';
import { generateStorageKey } from './storage';

const IN_MEMORY = 2000;
// A browser's store holds five megabytes, and the settings and the data of the app need most of them.
const STORED = 500;

const inMemory = new Map<string, readonly Date[]>();
const unsaved = new Map<string, readonly Date[]>();
let stored: number | undefined;

export function getNextOccurrencesWithStartDate(
  kind: 'event' | 'task',
  rule: RRuleSet,
  start: Date,
  end: Date,
): readonly Date[] {
  // "+1FR" is "1FR", and as a key it would be "-1FR".
  const text = `${rule}`.replaceAll('+', '');
  const key = generateStorageKey(`${kind}-${text}-${start.toISOString()}-${end.toISOString()}`);
  const remembered = inMemory.get(key) ?? read(key);
  if (remembered) return remembered;
  const occurrences = occurrencesBetween(rule, start, end);
  remember(key, occurrences);
  if (unsaved.size === 0) setTimeout(save);
  unsaved.set(key, occurrences);
  return occurrences;
}

function remember(key: string, occurrences: readonly Date[]): void {
  if (inMemory.size >= IN_MEMORY) inMemory.clear();
  inMemory.set(key, occurrences);
}

function read(key: string): readonly Date[] | undefined {
  try {
    const text = getItemSync(key);
    if (!text) return undefined;
    const occurrences = (JSON.parse(text) as string[]).map((moment) => new Date(moment));
    remember(key, occurrences);
    return occurrences;
  } catch {
    return undefined;
  }
}

const storedKeys = () => allKeys().filter((key) => /^tarvo-.*-(event|task)-DTSTART-/.test(key));

/** Runs after the draw that asked for the occurrences, which neither a slow nor a full store may hold up. */
function save(): void {
  try {
    stored ??= storedKeys().length;
    if (stored + unsaved.size > STORED) {
      storedKeys().forEach(deleteItemSync);
      stored = 0;
    }
    for (const [key, occurrences] of [...unsaved].slice(-STORED)) {
      setItemSync(key, JSON.stringify(occurrences));
      stored++;
    }
  } catch {
    stored = STORED;
  }
  unsaved.clear();
}
