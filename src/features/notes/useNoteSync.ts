import { randomUUID } from 'expo-crypto';
import { useEffect, useLayoutEffect, useState } from 'react';
import { FORM_ERROR } from '@/core/config/constants';
import { errorSentence } from '@/core/data/errors';
import { useHandleAppStateChange } from '@/core/state/useHandleAppStateChange';
import { type NoteInfoFragment, useEditNoteMutation } from '@/graphql/operations.generated';
import type { NoteEditor } from './editor/useSetupEditor';
import { EMPTY } from './mixTexts';
import { createNoteSync, type SentText } from './noteSync';
import { saveText, textOfEditor } from './noteTexts';

const PLACEHOLDER = 'Write note...';

/** Saves a note by itself, and shows what others write into it. The editor starts while the note is on its way. */
export function useNoteSync(id: string, note: NoteInfoFragment | undefined, editor: NoteEditor) {
  const [editNote] = useEditNoteMutation();
  const [failure, setFailure] = useState<string>();
  const [isEmpty, setIsEmpty] = useState(false);
  const [kept] = useState(() => textOfEditor(id));

  const options = {
    save: (text: SentText, version: number) => saveText(id, text, version),
    async show(body: string, now?: string) {
      const shown = await editor.ask('show', body, PLACEHOLDER, now);
      if (shown !== null) setIsEmpty(shown === EMPTY);
      return shown;
    },
    keep: kept.keep,
    wasSent: kept.wasSent,
    takeUp: kept.takeUp,
    onFailure: (error: unknown) => setFailure(error ? errorSentence(error) || FORM_ERROR : undefined),
  };
  const [sync] = useState(() => createNoteSync(options));
  useLayoutEffect(() => sync.update(options));

  const { version, body } = note ?? {};
  const isLoaded = note !== undefined;
  useEffect(() => {
    if (isLoaded) sync.read({ version: version ?? 0, body: body ?? '' });
  }, [sync, isLoaded, version, body]);
  const saveNow = () => void sync.saveNow();
  useHandleAppStateChange({ onInactive: saveNow, onBackgrounded: saveNow });
  useEffect(
    () => () => {
      const text = sync.end();
      if (text) kept.send(text);
    },
    [kept, sync],
  );

  return {
    failure,
    isEmpty,
    showAgain: sync.showAgain,
    handleOnHtmlChange(html: string): void {
      setIsEmpty(html === EMPTY);
      sync.type(html);
    },
    rename: (name: string) =>
      editNote({ variables: { input: { id, input: { name, idempotencyKey: randomUUID() } } } }),
  };
}
