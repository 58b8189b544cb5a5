import { mergeLists } from '../src/core/data/mergeLists.ts';
import type { Context } from './context.ts';

/**
 * A list that a request gives anew. Where its app tells what the list held before, only what was added and taken out
 * since counts: others may have changed the stored one at the same moment.
 */
export function mergedList(
  { listsBefore }: Context,
  field: string,
  given: string[],
  stored: readonly string[] | undefined,
): string[] {
  const before: unknown = listsBefore?.[field];
  return stored && Array.isArray(before) ? mergeLists(before, given, stored) : given;
}
