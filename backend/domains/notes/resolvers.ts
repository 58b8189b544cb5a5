import { ifOpen, memberIdsOf, openNote } from '../../access.ts';
import type { Context } from '../../context.ts';
import { reachable } from '../../files/files.ts';
import type { NoteRecord } from '../../records.ts';
import { once } from '../../tries.ts';
import type { Resolvers } from '../../types.generated.ts';
import { destroyTool } from '../tools/destroyTool.ts';
import { toolFields } from '../tools/fields.ts';
import { toRead } from './addresses.ts';
import { createNote, editNote, noteVisited, visitOf } from './notes.ts';
import { createShortLink, findShortLink } from './shortLinks.ts';

const PREVIEW = 1000;

const findNote = (context: Context, id: string) => ifOpen(context, context.store.table('notes').get(id));

export const notes = {
  Query: {
    note: (_, { id }, context) => {
      const note = openNote(context, id);
      try {
        noteVisited(context, id, 'openedAt');
      } catch (error) {
        // A note can be read while nothing can be written.
        console.error('A visit could not be kept:', error);
      }
      return note;
    },
    shortUrl: (_, { url }, context) => findShortLink(context, url),
  },
  Mutation: {
    createNote: (_, { input: { input } }, context) => ({
      note: once(context, input, {
        make: createNote,
        find: findNote,
        change: (_, { id }, changes) => editNote(context, { id, input: changes }),
      }),
    }),
    editNote: (_, { input: request }, context) => ({
      note: once(context, request.input, {
        make: () => editNote(context, request),
        find: findNote,
        change: (_, __, input) => editNote(context, { ...request, input }),
      }),
    }),
    destroyNote: (_, { input: { id } }, context) => {
      destroyTool(context, openNote(context, id));
      return { noteId: id };
    },
    createShortUrl: (_, { input: { url } }, context) => ({ shortUrl: createShortLink(context, url) }),
  },
  Note: {
    ...toolFields,
    body: ({ body }, _, context) => toRead(context, body),
    preview: ({ body }, _, context) => toRead(context, cut(body)),
    createdBy: ({ createdById }, _, { store }) => store.table('people').get(createdById),
    lastEditedAt: ({ editedAt }) => editedAt,
    lastEditedBy: ({ editedById }, _, { store }) => store.table('people').get(editedById),
    users: (note, _, context) =>
      context.store
        .table('people')
        .getAll(memberIdsOf(context, note.folderId))
        .map(({ id, firstName, lastName, avatarUrl }) => {
          const visit = visitOf(context.store, note.id, id);
          return {
            id,
            noteUserId: `${note.id} ${id}`,
            firstName,
            lastName,
            avatarUrl: reachable(context, avatarUrl),
            openedAt: visit?.openedAt,
            editedAt: visit?.editedAt,
            collaborator: true,
          };
        }),
  },
} satisfies Resolvers;

/** The beginning of a note, not cut within a tag or a sign such as "&amp;". */
const cut = (body: NoteRecord['body']): string =>
  body.length <= PREVIEW ? body : body.slice(0, PREVIEW).replace(/(<[^>]*|&[#\w]*)$/, '');
