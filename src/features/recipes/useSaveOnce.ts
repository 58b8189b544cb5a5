import { useRef, useState } from 'react';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';

/** Runs one save at a time; further taps wait for its answer, and a failure is told. */
export function useSaveOnce() {
  const sayNotSaved = useNotSavedNotice();
  const [isSaving, setSaving] = useState(false);
  const isBusy = useRef(false);
  const save = async (action: () => Promise<unknown>): Promise<void> => {
    if (isBusy.current) return;
    isBusy.current = true;
    setSaving(true);
    await action().catch((error: unknown) => {
      console.warn(error);
      sayNotSaved(error);
    });
    isBusy.current = false;
    setSaving(false);
  };
  return { isSaving, save };
}
