import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { randomUUID } from 'expo-crypto';
import { isDeletedHere } from '@/core/data/deleteHere';
import { isGone } from '@/core/data/errors';
import { outbox } from '@/core/data/outbox';
import { reactiveApolloClient } from '@/core/state/reactiveVariables';
import { EditNoteDocument, NoteDocument } from '@/graphql/operations.generated';
import { mixTexts, unsigned } from './mixTexts';
import type { NoteText, SaveAnswer, SentText, UnsavedText } from './noteSync';

const textOf = (note?: { version?: number | null; body?: string | null } | null): NoteText => ({
  version: note?.version ?? 0,
  body: note?.body ?? '',
});

/** The note itself says what became of it, or a notice once it is closed. */
const context = { inBackground: true };

/** Saves a text over the version that it was written over. Fails when that is refused for any other reason. */
export async function saveText(id: string, { key, body }: SentText, version: number): Promise<SaveAnswer> {
  const client = reactiveApolloClient();
  if (!client) throw new Error('Nobody is signed in');
  const variables = { input: { id, version, input: { body, idempotencyKey: key } } };
  try {
    const { data } = await client.mutate({ mutation: EditNoteDocument, variables, context });
    return { isSaved: true, note: textOf(data?.editNote?.note) };
  } catch (error) {
    if (!CombinedGraphQLErrors.is(error)) throw error;
    const query = { query: NoteDocument, variables: { id }, fetchPolicy: 'network-only', context } as const;
    const note = textOf((await client.query(query)).data?.note);
    if (note.version <= version) throw error;
    return { isSaved: false, note };
  }
}

interface TypedText extends UnsavedText {
  noteId: string;
}

/** What was typed into notes: one text for each editor. As long as it is open, the editor saves it itself. */
export const noteTexts = outbox<TypedText>('note', {
  finish: (text) => text,
  async send({ noteId, version, before, sent, body }, id, isCurrent) {
    let answer: SaveAnswer;
    try {
      answer = await saveText(noteId, sent, version);
    } catch (error) {
      if (isGone(error) && isDeletedHere(noteId)) return;
      throw error;
    }
    const { isSaved, note } = answer;
    const mixed = mixTexts(isSaved ? sent.body : before, body, note.body);
    // Whoever has opened the note meanwhile goes on with it there.
    if (!isCurrent() || unsigned(mixed) === unsigned(note.body)) return;
    const next = { key: randomUUID(), body: mixed };
    noteTexts.send({ noteId, version: note.version, before: note.body, sent: next, body: mixed }, id);
  },
});

/** What the server refuses, as the note is gone or closed to its writer. */
export const useLostTexts = () => noteTexts.useAll().filter(({ state }) => state === 'refused');

/** The text of one editor, under a record of its own. */
export function textOfEditor(noteId: string) {
  let id = randomUUID();
  let isKept = false;
  const letters = () => noteTexts.all();
  return {
    /** What was left in the note. What another editor holds is its own. */
    takeUp(): UnsavedText | undefined {
      const left = letters().find(({ input, state }) => input.noteId === noteId && state !== 'draft');
      if (!left) return undefined;
      id = noteTexts.keep(left.input, left.id);
      isKept = true;
      return left.input;
    },
    /** Whether another tab has sent what was kept last. */
    wasSent: () => isKept && !noteTexts.has(id),
    keep(text: UnsavedText | undefined): void {
      isKept = text !== undefined;
      if (text) noteTexts.keep({ ...text, noteId }, id);
      else if (letters().some((letter) => letter.id === id)) noteTexts.takeBack(id);
    },
    /** When the editor closes. */
    send: (text: UnsavedText) => void noteTexts.send({ ...text, noteId }, id),
  };
}
