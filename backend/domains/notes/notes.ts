import { randomUUID } from 'node:crypto';
import { openFolder, openNote } from '../../access.ts';
import { noteActivity } from '../../activity.ts';
import type { Context } from '../../context.ts';
import type { NoteRecord, NoteVisit } from '../../records.ts';
import { madeBefore, type Store } from '../../storage/store.ts';
import type { EditNoteInput, NoteInput } from '../../types.generated.ts';
import { moveToFolder, placeFor } from '../tools/stacks.ts';
import { toolChanged } from '../tools/tools.ts';
import { toKeep } from './addresses.ts';

export const visitOf = (store: Store, noteId: string, personId: string): NoteVisit | undefined =>
  store.table('noteVisits').get(`${noteId} ${personId}`);

/** One device waits for the answer to a save before it sends the next; a person has a few devices. */
const KEPT_KEYS = 50;

export function noteVisited(
  { store, viewer, now }: Context,
  noteId: string,
  what: 'openedAt' | 'editedAt',
  savedKey?: string | null,
): void {
  const visit = visitOf(store, noteId, viewer.id);
  const id = `${noteId} ${viewer.id}`;
  const fresh = { id, noteId, personId: viewer.id, openedAt: null, editedAt: null };
  const savedKeys = [...(visit?.savedKeys ?? []), ...(savedKey ? [savedKey] : [])].slice(-KEPT_KEYS);
  store.table('noteVisits').put({ ...(visit ?? fresh), [what]: now().toISOString(), savedKeys });
}

export function createNote(context: Context, input: NoteInput): NoteRecord {
  const { store, viewer } = context;
  const folder = openFolder(context, input.discussionId);
  const notes = store.table('notes');
  const made = madeBefore(notes, input.idempotencyKey);
  if (made?.folderId === folder.id) return made;
  const now = context.now().toISOString();
  const note = notes.put({
    id: randomUUID(),
    kind: 'Note',
    folderId: folder.id,
    ...placeFor(context, folder.id, input.stackId),
    name: input.name ?? null,
    emoji: input.emoji?.trim() || null,
    body: toKeep(input.body ?? ''),
    version: 1,
    createdAt: now,
    createdById: viewer.id,
    editedAt: now,
    editedById: viewer.id,
    aiGeneratingAt: null,
    aiDescription: null,
    emptyStateCopy: null,
    idempotencyKey: input.idempotencyKey ?? null,
  });
  noteVisited(context, note.id, 'editedAt');
  noteActivity(context, {
    actionType: 'created',
    itemType: 'note',
    itemId: note.id,
    folderId: folder.id,
    itemName: note.name ?? '',
  });
  toolChanged(context, note.id);
  return note;
}

/**
 * Saves a note, unless another version has been saved since the sender read it. What comes again with its key changes
 * nothing, and is answered with the note as it is by now.
 */
export function editNote(context: Context, { id, version, input }: EditNoteInput): NoteRecord {
  const { store, viewer } = context;
  const before = openNote(context, id);
  const key = input.idempotencyKey;
  if (key && visitOf(store, id, viewer.id)?.savedKeys?.includes(key)) return before;
  if (version != null && version < before.version)
    throw new Error('Somebody else, or you on another device, has changed this note in the meantime.');
  if (input.discussionId && input.discussionId !== before.folderId)
    moveToFolder(context, before, input.discussionId);
  const note = store.table('notes').update(id, {
    name: input.name ?? before.name,
    emoji: input.emoji === undefined ? before.emoji : input.emoji?.trim() || null,
    body: input.body == null ? before.body : toKeep(input.body),
    version: before.version + 1,
    editedById: viewer.id,
  });
  noteVisited(context, id, 'editedAt', key);
  toolChanged(context, id);
  return note;
}
