import { randomUUID } from 'node:crypto';
import { openFolder, openNote } from '../../access.ts';
import { noteActivity } from '../../activity.ts';
import type { Context } from '../../context.ts';
import type { NoteRecord, NoteVisit } from '../../records.ts';
import type { Store } from '../../storage/store.ts';
import type { EditNoteInput, NoteInput } from '../../types.generated.ts';
import { moveToFolder, placeFor } from '../tools/stacks.ts';
import { toolChanged } from '../tools/tools.ts';
import { sharePictures, toKeep } from './addresses.ts';

export const visitOf = (store: Store, noteId: string, personId: string): NoteVisit | undefined =>
  store.table('noteVisits').get(`${noteId} ${personId}`);

export function noteVisited(
  { store, viewer, now }: Context,
  noteId: string,
  what: 'openedAt' | 'editedAt',
): void {
  const visit = visitOf(store, noteId, viewer.id);
  const id = `${noteId} ${viewer.id}`;
  const fresh = { id, noteId, personId: viewer.id, openedAt: null, editedAt: null };
  store.table('noteVisits').put({ ...(visit ?? fresh), [what]: now().toISOString() });
}

export function createNote(context: Context, input: NoteInput): NoteRecord {
  const { store, viewer } = context;
  const folder = openFolder(context, input.discussionId);
  const now = context.now().toISOString();
  const note = store.table('notes').put({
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
  });
  sharePictures(context, note);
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

/** Saves a note, unless another version has been saved since the sender read it. */
export function editNote(context: Context, { id, version, input }: EditNoteInput): NoteRecord {
  const { store, viewer } = context;
  const before = openNote(context, id);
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
  sharePictures(context, note);
  noteVisited(context, id, 'editedAt');
  toolChanged(context, id);
  return note;
}
