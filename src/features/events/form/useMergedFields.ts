import { useEffect, useEffectEvent, useRef } from 'react';
import type { UseFormReturn } from 'react-hook-form';
import { mergeLists } from '@/core/data/mergeLists';

export type MergeTimes<Times> = (before: Times, mine: Times, theirs: Times) => Times;

/**
 * Joins what others change in the times and lists of an open form with what was changed in them here. All other fields
 * follow whole.
 */
export function useMergedFields<Values extends { when: object }>(
  { getValues, setValue }: UseFormReturn<{ when: object }>,
  theirs: Values,
  mergeTimes: MergeTimes<Values['when']>,
): void {
  const known = useRef(theirs);
  const text = JSON.stringify(theirs);
  const mergeField = (name: string, before: unknown, mine: unknown, now: unknown) => {
    if (name === 'when') return mergeTimes(before as never, mine as never, now as never);
    return Array.isArray(now) ? mergeLists(before as unknown[], mine as unknown[], now) : mine;
  };
  const merge = useEffectEvent(() => {
    const before = known.current as Record<string, unknown>;
    known.current = theirs;
    for (const [name, now] of Object.entries(theirs)) {
      const mine = getValues(name as 'when');
      if (JSON.stringify(mine) === JSON.stringify(now)) continue;
      const merged = mergeField(name, before[name], mine, now);
      if (JSON.stringify(merged) !== JSON.stringify(mine))
        setValue(name as 'when', merged as object, { shouldDirty: true });
    }
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each answer makes new dates, though they say the same
  useEffect(() => merge(), [text]);
}
