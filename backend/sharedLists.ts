import { mergeLists } from '../src/core/data/mergeLists.ts';
import { mixParts } from '../src/core/texts/mixParts.ts';
import { knownIds } from './access.ts';
import type { Context } from './context.ts';

type Given = readonly string[] | null | undefined;

/**
 * A list that a request gives anew, if it does. Where its app tells what the list held before, only what was added and
 * taken out since counts: others may have changed the stored one at the same moment.
 */
export function mergedList(
  { knownBefore }: Pick<Context, 'knownBefore'>,
  field: string,
  given: Given,
  stored: readonly string[] | undefined,
): string[] | undefined {
  if (!given) return undefined;
  const before: unknown = knownBefore?.[field];
  return stored && Array.isArray(before) ? mergeLists(before, given, stored) : [...given];
}

/** The same for people: only somebody whom the viewer knows is added, but whoever is there already may stay. */
export function mergedPeople(
  context: Context,
  field: string,
  given: Given,
  stored: readonly string[] | undefined,
): string[] | undefined {
  const merged = mergedList(context, field, given, stored);
  const known = merged && new Set([...(stored ?? []), ...knownIds(context, merged)]);
  return merged?.filter((id) => known?.has(id));
}

export const linesOf = (text: unknown): string[] => (text ? String(text).split('\n') : []);

/** The same for a text in which two people may write at one moment, each in lines of their own. */
export function mergedText(
  { knownBefore }: Pick<Context, 'knownBefore'>,
  field: string,
  given: string | null,
  stored: string | null,
  /** Between two lines. */
  end: string,
): string | null {
  const before: unknown = knownBefore?.[field];
  if (!Array.isArray(before)) return given;
  const parts = [before, linesOf(given), linesOf(stored)].map((lines) =>
    // Where lines stand apart, the empty ones between them say nothing.
    end === '\n' ? lines : lines.map((line) => line.trim()).filter(Boolean),
  ) as [string[], string[], string[]];
  const [known, , theirs] = parts;
  if (JSON.stringify(known) === JSON.stringify(theirs)) return given;
  return mixParts(...parts)?.join(end) ?? given;
}
