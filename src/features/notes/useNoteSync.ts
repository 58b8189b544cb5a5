import { useApolloClient } from '@apollo/client/react';
import { randomUUID } from 'expo-crypto';
import { useEffect, useLayoutEffect, useState } from 'react';
import { FORM_ERROR } from '@/core/config/constants';
import { errorSentence } from '@/core/data/errors';
import { EditNoteDocument, type NoteInfoFragment } from '@/graphql/operations.generated';
import type { NoteEditor } from './editor/useSetupEditor';
import { createNoteSync, type NoteText } from './noteSync';

const PLACEHOLDER = 'Write note...';
const EMPTY = '<p><br></p>';

/** Saves a note by itself, and shows what others write into it. */
export function useNoteSync(note: NoteInfoFragment, editor: NoteEditor) {
  // Not through a mutation hook: what is typed last is saved when the screen is gone.
  const client = useApolloClient();
  const [failure, setFailure] = useState<string>();
  const [isEmpty, setIsEmpty] = useState(!note.body || note.body === EMPTY);

  const save = async ({ version, body }: NoteText, name = note.name) => {
    const { id, emoji, discussion } = note;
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
    onFailure: (error: unknown) => setFailure(error ? errorSentence(error) || FORM_ERROR : undefined),
  };
  const [sync] = useState(() => createNoteSync(options));
  useLayoutEffect(() => sync.update(options));

  const { version, body } = note;
  useEffect(() => sync.read({ version: version ?? 0, body: body ?? '' }), [sync, version, body]);
  useEffect(() => () => void sync.saveNow(), [sync]);

  return {
    failure,
    isEmpty,
    handleOnHtmlChange(html: string): void {
      setIsEmpty(html === EMPTY);
      sync.type(html);
    },
    /** Saved with the text that the editor has by now. */
    rename: async (name: string) => save({ version: version ?? 0, body: await editor.ask('html') }, name),
  };
}
