import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { randomUUID } from 'expo-crypto';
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

/** Saves a text over the version that it was written over. Fails when that is refused for any other reason. */
export async function saveText(id: string, { key, body }: SentText, version: number): Promise<SaveAnswer> {
  const client = reactiveApolloClient();
  if (!client) throw new Error('Nobody is signed in');
  const variables = { input: { id, version, input: { body, idempotencyKey: key } } };
  try {
    const { data } = await client.mutate({ mutation: EditNoteDocument, variables });
    return { isSaved: true, note: textOf(data?.editNote?.note) };
  } catch (error) {
    if (!CombinedGraphQLErrors.is(error)) throw error;
    const query = { query: NoteDocument, variables: { id }, fetchPolicy: 'network-only' } as const;
    const note = textOf((await client.query(query)).data?.note);
    if (note.version <= version) throw error;
    return { isSaved: false, note };
  }
}

/** What was typed into notes, by their ids. Of an open note it is a draft: the editor saves it itself. */
export const noteTexts = outbox<UnsavedText>('note', {
  async send(text, id) {
    const { version, before, sent, body } = text;
    let answer: SaveAnswer;
    try {
      answer = await saveText(id, sent, version);
    } catch (error) {
      if (isGone(error)) return;
      throw error;
    }
    const { isSaved, note } = answer;
    const mixed = mixTexts(isSaved ? sent.body : before, body, note.body);
    // Whoever has opened the note meanwhile goes on with it there.
    if (unsavedTextOf(id) !== text || unsigned(mixed) === unsigned(note.body)) return;
    const next = { key: randomUUID(), body: mixed };
    noteTexts.send({ version: note.version, before: note.body, sent: next, body: mixed }, id);
  },
});

export const unsavedTextOf = (id: string): UnsavedText | undefined =>
  noteTexts.all().find((letter) => letter.id === id)?.input;

/** Those with an editor. */
export const openNotes = new Set<string>();

/** At the start: what was being typed when the app ended. */
export function sendLeftTexts(): void {
  for (const { id, input, state } of noteTexts.all())
    if (state === 'draft' && !openNotes.has(id)) noteTexts.send(input, id);
}
