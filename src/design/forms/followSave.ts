import { type FieldValues, get, set, type UseFormReturn } from 'react-hook-form';

/** What can differ by itself: the parts of records, and lists as a whole. */
function partsOf(value: unknown, path = ''): string[] {
  if (value === null || typeof value !== 'object' || Array.isArray(value) || value instanceof Date)
    return [path];
  return Object.entries(value).flatMap(([name, part]) => partsOf(part, path ? `${path}.${name}` : name));
}

const differs = (part: string, one: FieldValues, other: FieldValues) =>
  JSON.stringify(get(one, part)) !== JSON.stringify(get(other, part));

/** Begins when a form is submitted. See `IsCurrent`. */
export function followSave<Values extends FieldValues>(form: UseFormReturn<Values>) {
  const submitted: FieldValues = structuredClone(form.getValues());
  const before: FieldValues = structuredClone(form.formState.defaultValues ?? {});
  const sent = partsOf(submitted).filter((part) => differs(part, submitted, before));
  /** As what is taken back equals what the server said before, its next word would replace it. */
  const takenBack = new Set<string>();
  let saved = before;

  const stop = form.subscribe({
    formState: { values: true },
    callback({ values, defaultValues }) {
      saved = defaultValues ?? saved;
      for (const part of sent) {
        if (differs(part, saved, before)) continue;
        if (differs(part, values, before)) takenBack.delete(part);
        else takenBack.add(part);
      }
    },
  });

  const isCurrent = () => {
    stop();
    const values: FieldValues = structuredClone(form.getValues());
    // What others change meanwhile shows in the fields that nobody has touched here.
    const isTyped = (part: string) => differs(part, values, submitted) && differs(part, values, saved);
    if (takenBack.size === 0 && !partsOf({ ...submitted, ...values }).some(isTyped)) return true;

    const base = structuredClone(saved);
    for (const part of sent) if (!differs(part, saved, before)) set(base, part, get(submitted, part));
    for (const part of takenBack) set(values, part, get(before, part));
    form.reset(base as Values, { keepValues: true, keepErrors: true, keepTouched: true });
    for (const name of Object.keys(values))
      if (differs(name, values, base)) form.setValue(name as never, values[name], { shouldDirty: true });
    return false;
  };
  return { isCurrent, stop };
}
