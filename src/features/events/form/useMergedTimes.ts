import { useEffect, useEffectEvent, useRef } from 'react';
import type { UseFormReturn } from 'react-hook-form';

export type MergeTimes<Times> = (before: Times, mine: Times, theirs: Times) => Times;

/** Joins what others change in the times of an open form with what was changed in it. All other fields follow whole. */
export function useMergedTimes<Times extends object>(
  { getValues, setValue }: UseFormReturn<{ when: object }>,
  theirs: Times,
  mergeTimes: MergeTimes<Times>,
): void {
  const known = useRef(theirs);
  const text = JSON.stringify(theirs);
  const merge = useEffectEvent(() => {
    const mine = getValues('when') as Times;
    const before = known.current;
    known.current = theirs;
    if (JSON.stringify(mine) === text) return;
    const merged = mergeTimes(before, mine, theirs);
    if (JSON.stringify(merged) !== JSON.stringify(mine)) setValue('when', merged, { shouldDirty: true });
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each answer makes new dates, though they say the same
  useEffect(() => merge(), [text]);
}
