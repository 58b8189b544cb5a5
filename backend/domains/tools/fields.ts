import { visibleFolder } from '../../access.ts';
import type { Context } from '../../context.ts';
import type { ListRecord } from '../../records.ts';
import { markOf } from './tools.ts';

/** What every tool shows beside its own content. */
export const toolFields = {
  discussion: ({ folderId }: { folderId: string }, _: object, context: Context) =>
    visibleFolder(context, folderId),
  favorite: ({ id }: { id: string }, _: object, { store, viewer }: Context) =>
    markOf(store, id, viewer.id)?.favorite ?? false,
};

export const listFields = { ...toolFields, type: ({ kind }: ListRecord) => kind };
