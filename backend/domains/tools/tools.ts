import { opened } from '../../access.ts';
import type { Context } from '../../context.ts';
import { MINUTE } from '../../dates/dates.ts';
import type { Tool, ToolMark } from '../../records.ts';
import type { Store } from '../../storage/store.ts';

const KINDS = ['lists', 'notes', 'widgets'] as const;

export function findTool(store: Store, id: string): Tool | undefined {
  for (const kind of KINDS) {
    const tool = store.table(kind).get(id);
    if (tool) return tool;
  }
  return undefined;
}

export const openTool = (context: Context, id: string): Tool => opened(context, findTool(context.store, id));

export const toolsOfFolder = (store: Store, folderId: string): Tool[] =>
  KINDS.flatMap((kind): Tool[] => store.table(kind).where('folderId', folderId));

export const toolsOfStack = (store: Store, stackId: string): Tool[] =>
  KINDS.flatMap((kind): Tool[] => store.table(kind).where('stackId', stackId)).sort(
    (a, b) => a.sortOrder - b.sortOrder,
  );

export function updateTool(store: Store, id: string, change: Partial<Omit<Tool, 'id' | 'kind'>>): void {
  const kind = KINDS.find((name) => store.table(name).get(id));
  if (kind) (store.table(kind) as { update: (id: string, change: object) => void }).update(id, change);
}

/** Notes when a tool and its folder were changed and used, and tells the folder's members. */
export function toolChanged(context: Context, id: string): void {
  const { store } = context;
  const tool = findTool(store, id);
  if (!tool) return;
  const editedAt = context.now().toISOString();
  updateTool(store, id, { editedAt });
  store.table('folders').update(tool.folderId, { editedAt });
  toolUsed(context, tool);
  const what = tool.kind === 'Note' ? 'note' : tool.kind === 'Widget' ? 'widget' : 'list';
  context.changed({ what, folderId: tool.folderId, toolId: id });
}

/** For the order by use: apps read again and again by themselves, so only who changes a tool has used it. */
function toolUsed(context: Context, tool: Tool): void {
  const { store, viewer } = context;
  const now = context.now();
  const usedAt = now.toISOString();
  const recent = new Date(now.getTime() - MINUTE).toISOString();
  const mark = markOf(store, tool.id, viewer.id);
  if (!mark || mark.usedAt < recent) setMark(context, tool.id, { usedAt });
  const membership = store
    .table('memberships')
    .where('folderId', tool.folderId)
    .find((entry) => entry.personId === viewer.id);
  if (membership && membership.usedAt < recent) store.table('memberships').update(membership.id, { usedAt });
}

export const markOf = (store: Store, toolId: string, personId: string): ToolMark | undefined =>
  store.table('toolMarks').get(`${toolId} ${personId}`);

export function setMark({ store, viewer }: Context, toolId: string, change: Partial<ToolMark>): ToolMark {
  const id = `${toolId} ${viewer.id}`;
  const mark = markOf(store, toolId, viewer.id) ?? {
    id,
    personId: viewer.id,
    toolId,
    favorite: false,
    favoriteAt: null,
    sortOrder: 0,
    usedAt: '',
  };
  return store.table('toolMarks').put({ ...mark, ...change });
}

/** A wrapper goes with its tool; a subfolder stays, even when it is empty. */
export function dropEmptyWrapper(store: Store, stackId: string): void {
  const stack = store.table('stacks').get(stackId);
  if (stack && !stack.manuallyCreated && toolsOfStack(store, stackId).length === 0)
    store.table('stacks').delete(stackId);
}
