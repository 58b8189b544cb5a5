import { useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  type DefaultValues,
  type FieldValues,
  type Path,
  type UseFormProps,
  type UseFormReturn,
  useForm,
} from 'react-hook-form';
import { createFormMemory, type MemoryOptions, type Press } from './formMemory';

/** What is there already, and with what else the form begins, if it does; or with what something new begins. */
type Beginning<Values> =
  { values: Values; defaultValues?: Values | undefined } | { values?: undefined; defaultValues: Values };

type FollowingFormOptions<Values extends FieldValues> = Omit<
  UseFormProps<Values>,
  'defaultValues' | 'values'
> &
  Omit<MemoryOptions<Values>, 'values'> &
  Beginning<Values>;

export interface FollowingForm<Values extends FieldValues> extends UseFormReturn<Values> {
  isSaving: boolean;
  /** For a submit: all that saves a form goes through what it gives. */
  press: (values: Values) => Press<Values>;
}

/**
 * A form over something that is saved, and that others may change meanwhile: what nobody has touched here follows the
 * server, and lists take in what others add and take out. Something new has no `values` yet. A form may begin with other
 * values than the server's, until this has something new.
 */
export function useFollowingForm<Values extends FieldValues>({
  values,
  defaultValues = values,
  toInput,
  merges,
  isKept,
  ...options
}: FollowingFormOptions<Values>): FollowingForm<Values> {
  const [opened] = useState(defaultValues);
  const form = useForm<Values>({ ...options, defaultValues: opened as DefaultValues<Values> });
  const [isSaving, setIsSaving] = useState(false);
  const [memory] = useState(() => {
    const { getValues, setValue, resetDefaultValues } = form;
    const screen = {
      getValues: () => getValues(),
      show(next: Values) {
        for (const name of Object.keys(next) as Path<Values>[])
          if (next[name] !== getValues(name)) setValue(name, next[name]);
      },
      compareWith: (defaults: Partial<Values>) => resetDefaultValues(defaults as Values),
      setSaving: setIsSaving,
    };
    return createFormMemory(screen, { values: values && opened, toInput, merges, isKept });
  });

  const text = JSON.stringify(values);
  const heard = useRef(text);
  const hear = useEffectEvent(() => {
    if (values && heard.current !== text) memory.hear(values);
    heard.current = text;
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each answer makes new dates, though they say the same
  useEffect(() => hear(), [text]);
  return { ...form, isSaving, press: memory.press };
}
