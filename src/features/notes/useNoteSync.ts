import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { useApolloClient } from '@apollo/client/react';
import { randomUUID } from 'expo-crypto';
import { useEffect, useLayoutEffect, useState } from 'react';
import { FORM_ERROR } from '@/core/config/constants';
import { tellChange } from '@/core/data/changes';
import { errorSentence } from '@/core/data/errors';
import { useCurrentUser } from '@/core/data/useCurrentUser';
import { sendError } from '@/core/reporting/crashReporter';
import { onLogout } from '@/core/session/logout';
import { deleteItemSync, getItemSync, setItemSync } from '@/core/state/storage';
import { useHandleAppStateChange } from '@/core/state/useHandleAppStateChange';
import { EditNoteDocument, type NoteInfoFragment, type NoteInput } from '@/graphql/operations.generated';
import type { NoteEditor } from './editor/useSetupEditor';
import { createNoteSync, type NoteSync, type NoteText, type UnsavedText } from './noteSync';

const PLACEHOLDER = 'Write note...';
const EMPTY = '<p><br></p>';

/** Of closed notes, some of which still wait for a connection. */
const closed = new Map<string, NoteSync>();
onLogout(() => {
  for (const sync of closed.values()) sync.end();
  closed.clear();
});

function readKept(key: string): UnsavedText | undefined {
  const kept = getItemSync(key);
  return kept && JSON.parse(kept);
}

/** Saves a note by itself, and shows what others write into it. The editor starts while the note is on its way. */
export function useNoteSync(id: string, note: NoteInfoFragment | undefined, editor: NoteEditor) {
  // Not through a mutation hook: what is typed last is saved when the screen is gone.
  const client = useApolloClient();
  const { currentUser } = useCurrentUser();
  const [failure, setFailure] = useState<string>();
  const [isEmpty, setIsEmpty] = useState(false);
  const key = `unsaved-note-${id}`;

  const edit = async (input: NoteInput, version?: number) => {
    const variables = { input: { id, version, input: { ...input, idempotencyKey: randomUUID() } } };
    const { data } = await client.mutate({ mutation: EditNoteDocument, variables });
    return data?.editNote?.note?.version;
  };
  const options = {
    async save({ version, body }: NoteText) {
      const { name, emoji, discussion } = note ?? {};
      return (await edit({ discussionId: discussion?.id, name, emoji, body }, version)) ?? version + 1;
    },
    async show(body: string, before?: string) {
      const shown = await editor.ask('show', body, PLACEHOLDER, before);
      setIsEmpty(shown === EMPTY);
      return shown;
    },
    keep(text: UnsavedText | undefined) {
      try {
        if (text) setItemSync(key, JSON.stringify(text));
        else deleteItemSync(key);
      } catch (error) {
        // A browser's store is small. The note is saved all the same.
        sendError(error);
      }
    },
    onFailure(error: unknown) {
      setFailure(error ? errorSentence(error) || FORM_ERROR : undefined);
      // A newer version is the likely reason.
      if (CombinedGraphQLErrors.is(error)) tellChange();
    },
  };
  const [sync] = useState(() => createNoteSync(options, readKept(key)));
  useLayoutEffect(() => sync.update(options));

  const { version, body } = note ?? {};
  const isLoaded = note !== undefined;
  const editorId = note?.lastEditedBy?.id;
  const isTheirs = editorId !== undefined && editorId !== currentUser?.id;
  useEffect(() => {
    if (isLoaded) sync.read({ version: version ?? 0, body: body ?? '', isTheirs });
  }, [sync, isLoaded, version, body, isTheirs]);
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
    rename: (name: string) => edit({ name }),
  };
}
