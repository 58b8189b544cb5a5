import { type FieldValues, get, set, type UseFormReturn } from 'react-hook-form';

/** What can differ by itself: the parts of records, and lists as a whole. */
function partsOf(value: unknown, path = ''): string[] {
  if (value === null || typeof value !== 'object' || Array.isArray(value) || value instanceof Date)
    return [path];
  return Object.entries(value).flatMap(([name, part]) => partsOf(part, path ? `${path}.${name}` : name));
}

const differs = (part: string, one: FieldValues, other: FieldValues) =>
  JSON.stringify(get(one, part)) !== JSON.stringify(get(other, part));

/** Measures from now on what is changed in a form against other values. */
function compareWith<Values extends FieldValues>(form: UseFormReturn<Values>, base: FieldValues): void {
  const values: FieldValues = structuredClone(form.getValues());
  form.reset(base as Values, { keepValues: true, keepErrors: true, keepTouched: true });
  for (const name of Object.keys(values))
    if (differs(name, values, base)) form.setValue(name as never, values[name], { shouldDirty: true });
}

/**
 * By their control, the forms over something that the server has, each with what it sent last, as others have changed it
 * since. Other forms begin with nothing, and come back to it.
 */
export const followingForms = new WeakMap<object, FieldValues>();

/** Keeps what a form is submitted with. It is followed from `follow` on. See `IsCurrent`. */
export function followSave<Values extends FieldValues>(form: UseFormReturn<Values>) {
  const submitted: FieldValues = structuredClone(form.getValues());
  const before: FieldValues = structuredClone(form.formState.defaultValues ?? {});
  const sent = partsOf(submitted).filter((part) => differs(part, submitted, before));
  let saved = before;

  const isTakenBack = (part: string) =>
    !differs(part, saved, before) && !differs(part, form.getValues(), before);
  /** Whether its answer comes or not, the server may have what was sent: what is typed back counts as changed. */
  const doubt = () => {
    // What wasn't there before can't be told from what is taken out again.
    const doubted = sent.filter((part) => get(saved, part) !== undefined && isTakenBack(part));
    if (doubted.length === 0) return;
    const base = structuredClone(saved);
    for (const part of doubted) set(base, part, undefined);
    compareWith(form, base);
  };
  let stop = () => {};
  const follow = () => {
    stop();
    if (followingForms.has(form.control)) followingForms.set(form.control, submitted);
    stop = form.subscribe({
      formState: { values: true },
      callback({ name, defaultValues }) {
        saved = defaultValues ?? saved;
        // The field that is named is still being changed.
        if (name && followingForms.has(form.control)) queueMicrotask(doubt);
      },
    });
  };

  const isCurrent = () => {
    stop();
    const values: FieldValues = structuredClone(form.getValues());
    // What others change meanwhile shows in the fields that nobody has touched here.
    const isTyped = (part: string) => differs(part, values, submitted) && differs(part, values, saved);
    if (!partsOf({ ...submitted, ...values }).some(isTyped)) return true;

    const base = structuredClone(saved);
    for (const part of sent)
      if (get(saved, part) === undefined || !differs(part, saved, before))
        set(base, part, get(submitted, part));
    compareWith(form, base);
    return false;
  };
  return { isCurrent: Object.assign(isCurrent, { follow }), stop: () => stop() };
}
