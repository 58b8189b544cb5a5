import { useState } from 'react';
import { useFormContext } from 'react-hook-form';

/** A text of a row, by its place in the form. The row keeps it too: nothing else is redrawn while somebody types. */
export function useRowText(name: string) {
  const { getValues, setValue } = useFormContext();
  const [text, setText] = useState<string>(() => getValues(name) ?? '');
  const change = (next: string) => {
    setText(next);
    setValue(name, next, { shouldDirty: true });
  };
  return [text, change] as const;
}
