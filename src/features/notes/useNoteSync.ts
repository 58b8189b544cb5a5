import { useApolloClient } from '@apollo/client/react';
import { randomUUID } from 'expo-crypto';
import { useEffect, useLayoutEffect, useState } from 'react';
import { FORM_ERROR } from '@/core/config/constants';
import { errorSentence } from '@/core/data/errors';
import { onLogout } from '@/core/session/logout';
import { deleteItemSync, getItemSync, setItemSync } from '@/core/state/storage';
import { useHandleAppStateChange } from '@/core/state/useHandleAppStateChange';
import { EditNoteDocument, type NoteInfoFragment } from '@/graphql/operations.generated';
import type { NoteEditor } from './editor/useSetupEditor';
import { createNoteSync, type NoteSync, type NoteText } from './noteSync';

const PLACEHOLDER = 'Write note...';
const EMPTY = '<p><br></p>';

/** Of closed notes, some of which still wait for a connection. */
const closed = new Map<string, NoteSync>();
onLogout(() => {
  for (const sync of closed.values()) sync.end();
  closed.clear();
});

function readKept(key: string): NoteText | undefined {
  const kept = getItemSync(key);
  return kept && JSON.parse(kept);
}

/** Saves a note by itself, and shows what others write into it. */
export function useNoteSync(note: NoteInfoFragment, editor: NoteEditor) {
  // Not through a mutation hook: what is typed last is saved when the screen is gone.
  const client = useApolloClient();
  const [failure, setFailure] = useState<string>();
  const [isEmpty, setIsEmpty] = useState(!note.body || note.body === EMPTY);
  const [newName, setNewName] = useState<string>();
  const { id } = note;
  const key = `unsaved-note-${id}`;

  const save = async ({ version, body }: NoteText, name = newName ?? note.name) => {
    const { emoji, discussion } = note;
    const input = { discussionId: discussion?.id, name, emoji, body, idempotencyKey: randomUUID() };
    const { data } = await client.mutate({
      mutation: EditNoteDocument,
      variables: { input: { id, version, input } },
    });
    return data?.editNote?.note?.version ?? version + 1;
  };
  const options = {
    save,
    async show(body: string) {
      const shown = await editor.ask('show', body, PLACEHOLDER);
      setIsEmpty(shown === EMPTY);
      return shown;
    },
    keep: (text: NoteText | undefined) =>
      text ? setItemSync(key, JSON.stringify(text)) : deleteItemSync(key),
    onFailure: (error: unknown) => setFailure(error ? errorSentence(error) || FORM_ERROR : undefined),
  };
  const [sync] = useState(() => createNoteSync(options, readKept(key)));
  useLayoutEffect(() => sync.update(options));

  const { version, body } = note;
  useEffect(() => sync.read({ version: version ?? 0, body: body ?? '' }), [sync, version, body]);
  const saveNow = () => void sync.saveNow();
  useHandleAppStateChange({ onInactive: saveNow, onBackgrounded: saveNow });
  useEffect(() => {
    if (closed.get(id) !== sync) closed.get(id)?.end();
    closed.delete(id);
    return () => {
      closed.set(id, sync);
      sync.saveNow();
    };
  }, [id, sync]);

  return {
    failure,
    isEmpty,
    showAgain: sync.showAgain,
    handleOnHtmlChange(html: string): void {
      setIsEmpty(html === EMPTY);
      sync.type(html);
    },
    /** Saved with the text that the editor has by now. */
    async rename(name: string): Promise<void> {
      setNewName(name);
      try {
        await save({ version: version ?? 0, body: await editor.ask('html') }, name);
      } finally {
        setNewName(undefined);
      }
    },
  };
}
