import { useEffect, useEffectEvent, useRef } from 'react';
import { type FieldValues, type UseFormProps, type UseFormReturn, useForm } from 'react-hook-form';
import { mergeLists } from '@/core/data/mergeLists';
import { followingForms } from './followSave';

export type Merge<Value> = (before: Value, mine: Value, theirs: Value) => Value;

interface FollowingFormOptions<Values extends FieldValues> extends UseFormProps<Values> {
  /** What the server has. */
  values: Values;
  /** For fields in which more than one thing can be changed. */
  merges?: Record<string, (...states: never[]) => unknown>;
}

const followServer = { keepDirty: true, keepDirtyValues: true, keepErrors: true, keepTouched: true };

const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);

/**
 * A form over something that others may change meanwhile: what nobody has touched here follows the server, and lists take
 * in what others add and take out.
 */
export function useFollowingForm<Values extends FieldValues>({
  merges = {},
  ...options
}: FollowingFormOptions<Values>): UseFormReturn<Values> {
  const form = useForm<Values>({ ...options, resetOptions: followServer });
  useEffect(() => void followingForms.add(form.control), [form.control]);
  const { getValues, setValue } = form as unknown as UseFormReturn<FieldValues>;
  const theirs: FieldValues = options.values;
  const known = useRef(theirs);
  const text = JSON.stringify(theirs);
  const mergeOf = (name: string, value: unknown) =>
    (merges[name] as Merge<unknown> | undefined) ??
    (Array.isArray(value) ? (mergeLists as Merge<unknown>) : undefined);
  const merge = useEffectEvent(() => {
    const before = known.current;
    known.current = theirs;
    for (const [name, now] of Object.entries(theirs)) {
      const mine = getValues(name);
      if (isSame(mine, now)) continue;
      const merged = mergeOf(name, now)?.(before[name], mine, now) ?? mine;
      if (!isSame(merged, mine)) setValue(name, merged, { shouldDirty: true });
    }
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each answer makes new dates, though they say the same
  useEffect(() => merge(), [text]);
  return form;
}
