import { useEffect, useState } from 'react';
import { useSafeAutofocus } from '@/design/forms/useSafeAutofocus';
import type { NoteEditor } from './useSetupEditor';

/** Gives a new note the focus, after what was typed while it was on its way. */
export function useTypeAhead(editor: NoteEditor, isLoaded: boolean, autofocus: boolean | undefined): void {
  const [{ type, begin }] = useState(() => createTypeAhead(editor));
  const focusOnceSettled = useSafeAutofocus();
  useEffect(() => {
    focusOnceSettled({ autofocus, focus: type, blur: () => {} });
  }, [autofocus, focusOnceSettled, type]);
  useEffect(() => {
    if (isLoaded) begin();
  }, [isLoaded, begin]);
}

function createTypeAhead(editor: NoteEditor) {
  let text = '';
  let step: 'loading' | 'ready' | 'writing' = 'loading';

  /** Keys reach the editor only once all that was typed before stands there. */
  async function write(): Promise<void> {
    if (step !== 'ready') return;
    step = 'writing';
    while (text) {
      const next = text;
      text = '';
      await editor.ask('write', next);
    }
    step = 'ready';
    void editor.ask('focus');
  }
  return {
    type(letter = ''): boolean {
      text += letter;
      void write();
      return true;
    },
    begin(): void {
      step = 'ready';
      if (text) void write();
    },
  };
}
