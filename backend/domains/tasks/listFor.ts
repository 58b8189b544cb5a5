import { openList } from '../../access.ts';
import type { Context } from '../../context.ts';
import type { Item, ListRecord, Schedule } from '../../records.ts';
import type { TaskInput } from '../../types.generated.ts';
import { createList } from '../lists/lists.ts';

/**
 * Where a to-do belongs: in the list that is named, else where it is. In another folder, it is that folder's first to-do
 * list, which is made if need be.
 */
export function listFor(
  context: Context,
  { listId, discussionId }: Pick<TaskInput, 'listId' | 'discussionId'>,
  before?: Item | Schedule,
): ListRecord {
  const place = before?.folderId ?? '';
  const folderId = discussionId ?? place;
  if (listId || folderId === place) return openList(context, listId || before?.listId);
  const lists = context.store.table('lists').where('folderId', folderId);
  const first = lists.find(({ kind }) => kind === 'TaskList');
  if (first) return openList(context, first.id);
  return createList(context, folderId, 'TaskList', { name: 'To-do list' });
}
