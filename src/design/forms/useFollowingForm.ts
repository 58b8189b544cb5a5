import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import {
  type DefaultValues,
  type FieldValues,
  type UseFormProps,
  type UseFormReturn,
  useForm,
} from 'react-hook-form';
import { mergeLists } from '@/core/data/mergeLists';
import { followingForms } from './followSave';

export type Merge<Value> = (before: Value, mine: Value, theirs: Value) => Value;

interface FollowingFormOptions<Values extends FieldValues>
  extends Omit<UseFormProps<Values>, 'defaultValues'> {
  /** What the server has. */
  values: Values;
  /** What the form begins with, and keeps until the server has something new, if that is something else. */
  defaultValues?: Values;
  /** For fields in which more than one thing can be changed. */
  merges?: Record<string, (...states: never[]) => unknown>;
}

const followServer = { keepDirty: true, keepDirtyValues: true, keepErrors: true, keepTouched: true };

const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);

/** The values as they are now, whatever the form does with its own lists. */
const copyOf = (values: FieldValues): FieldValues =>
  Object.fromEntries(
    Object.entries(values).map(([name, value]) => [name, Array.isArray(value) ? [...value] : value]),
  );

/**
 * A form over something that others may change meanwhile: what nobody has touched here follows the server, and lists take
 * in what others add and take out.
 */
export function useFollowingForm<Values extends FieldValues>({
  merges = {},
  values,
  defaultValues = values,
  ...options
}: FollowingFormOptions<Values>): UseFormReturn<Values> {
  const theirs: FieldValues = values;
  const text = JSON.stringify(theirs);
  const [opened] = useState({ values: defaultValues, text });
  const [isNews, setIsNews] = useState(false);
  if (!isNews && text !== opened.text) setIsNews(true);
  const form = useForm<Values>({
    ...options,
    defaultValues: opened.values as DefaultValues<Values>,
    // Given at once, they would undo what fields do as they begin.
    ...(isNews && { values }),
    resetOptions: followServer,
  });
  const { getValues, setValue } = form as unknown as UseFormReturn<FieldValues>;
  const known = useRef<FieldValues>(defaultValues);
  useEffect(() => void followingForms.set(form.control, { ...known.current }), [form.control]);
  const own = useRef<FieldValues>({});
  const join = (name: string, ...states: Parameters<Merge<unknown>>) => {
    const merge = merges[name] ?? (states.every(Array.isArray) && mergeLists);
    return merge && (merge as Merge<unknown>)(...states);
  };
  // Before the form takes over the news, and with them what was taken out here.
  const keepOwn = useEffectEvent(() => {
    own.current = copyOf(getValues());
  });
  const merge = useEffectEvent(() => {
    const last = known.current;
    const sent = followingForms.get(form.control) ?? { ...last };
    known.current = theirs;
    for (const [name, now] of Object.entries(theirs)) {
      // What was sent from here is no change of others once the server has it.
      const awaited = join(name, last[name], sent[name], now);
      const before = awaited && isSame(awaited, now) ? sent[name] : last[name];
      if (awaited) sent[name] = awaited;
      const [shown, kept] = [getValues(name), own.current[name]];
      const isCleared = kept == null && before != null;
      const mine = isCleared || Array.isArray(kept) ? kept : shown;
      if (isSame(mine, now)) continue;
      const merged = (!isCleared && join(name, before, mine, now)) || mine;
      if (!isSame(merged, shown)) setValue(name, merged, { shouldDirty: true });
    }
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each answer makes new dates, though they say the same
  useLayoutEffect(() => keepOwn(), [text]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: as above
  useEffect(() => {
    if (isNews) merge();
  }, [text]);
  return form;
}
