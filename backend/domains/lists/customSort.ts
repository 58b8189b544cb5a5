// Orders that people make by dragging to-dos. Each drop tells which to-do the dragged one follows now.
import { openFolder, openList } from '../../access.ts';
import type { Context } from '../../context.ts';
import type { Folder, SortState } from '../../records.ts';
import type { EditCustomSortInput, EditDiscussionCustomSortInput } from '../../types.generated.ts';
import { allTodos, inOwnOrder } from '../tasks/todos.ts';
import { toolChanged } from '../tools/tools.ts';
import { saveOrder } from './items.ts';
import { inListOrder, placeKeyFrom, placeKeyOf, rowsOf } from './rows.ts';

type Drop = Pick<EditCustomSortInput, 'taskKey' | 'insertAfterTaskKey'>;

function drop<T>(
  rows: T[],
  keyOf: (row: T) => string,
  { taskKey, insertAfterTaskKey }: Drop,
): T[] | undefined {
  const find = (key: string) => rows.findIndex((row) => keyOf(row) === placeKeyFrom(key));
  const moved = taskKey ? rows[find(taskKey)] : undefined;
  if (moved === undefined) return undefined;
  const before = insertAfterTaskKey ? rows[find(insertAfterTaskKey)] : undefined;
  // What it should follow may just have been deleted by somebody else.
  if (insertAfterTaskKey && before === undefined) return undefined;
  const rest = rows.filter((row) => row !== moved);
  return rest.toSpliced(before === undefined ? 0 : rest.indexOf(before) + 1, 0, moved);
}

const next = ({ now, viewer }: Context, state: SortState, order = state.order): SortState => ({
  order,
  version: state.version + 1,
  updatedAt: now().toISOString(),
  updatedById: viewer.id,
});

/** The order of a list, which all members of its folder share. */
export function editFolderSort(context: Context, input: EditDiscussionCustomSortInput): Folder {
  const { store } = context;
  const folder = openFolder(context, input.discussionId);
  if (input.listId) {
    const list = openList(context, input.listId);
    if (list.folderId !== folder.id) throw new Error('The list lies in another folder.');
    const rows = inListOrder(store, list.id, rowsOf(context, list));
    const dropped = drop(rows, placeKeyOf, input);
    if (dropped) saveOrder(store, dropped);
    toolChanged(context, list.id);
  }
  return store.table('folders').update(folder.id, { todoSort: next(context, folder.todoSort) });
}

/** The signed-in person's own order of the to-dos of all folders. */
export function editOwnSort(context: Context, input: EditCustomSortInput): SortState {
  const { store, viewer } = context;
  const keys = [...new Set(inOwnOrder(context, allTodos(context)).map(placeKeyOf))];
  const order = drop(keys, (key) => key, input) ?? keys;
  const todoSort = next(context, viewer.todoSort, order);
  store.table('people').update(viewer.id, { todoSort });
  return todoSort;
}
