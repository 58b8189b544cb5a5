// Where tools lie: each in a wrapper of its own, or together with others in a subfolder.
import { randomUUID } from 'node:crypto';
import { opened, openFolder } from '../../access.ts';
import { noteActivity } from '../../activity.ts';
import type { Context } from '../../context.ts';
import type { NoteRecord, StackRecord, Tool } from '../../records.ts';
import { bySortOrder, lastPlace, moveTo, renumber, savePlace } from '../../storage/ordering.ts';
import type { Store } from '../../storage/store.ts';
import type { EditStackItemInput, StackInput } from '../../types.generated.ts';
import { invitedTo } from '../events/eventAccess.ts';
import { dropTool } from './destroyTool.ts';
import { tellOfLoss } from './tellOfTool.ts';
import { dropEmptyWrapper, openTool, toolsOfStack, updateTool } from './tools.ts';

export const stacksOf = (store: Store, folderId: string): StackRecord[] =>
  store.table('stacks').where('folderId', folderId).sort(bySortOrder);

export const openStack = (context: Context, id: string): StackRecord =>
  opened(context, context.store.table('stacks').get(id));

export function addStack(store: Store, folderId: string, name: string | null = null): StackRecord {
  return store.table('stacks').put({
    id: randomUUID(),
    folderId,
    name,
    sortOrder: lastPlace(stacksOf(store, folderId)),
    manuallyCreated: name !== null,
  });
}

/** The place for a new tool: in the subfolder that is named, else in a wrapper of its own. */
export function placeFor(
  { store }: Context,
  folderId: string,
  stackId?: string | null,
): Pick<Tool, 'stackId' | 'sortOrder'> {
  const subfolder = store.table('stacks').get(stackId);
  if (subfolder?.folderId === folderId && subfolder.manuallyCreated)
    return { stackId: subfolder.id, sortOrder: lastPlace(toolsOfStack(store, subfolder.id)) };
  return { stackId: addStack(store, folderId).id, sortOrder: 0 };
}

/** Takes a tool with all that is in it to another folder. */
export function moveToFolder(context: Context, tool: Tool, folderId: string): void {
  const { store } = context;
  openFolder(context, folderId);
  tellOfLoss(context, tool, folderId);
  updateTool(store, tool.id, { folderId, ...placeFor(context, folderId) });
  dropEmptyWrapper(store, tool.stackId);
  for (const kind of ['items', 'schedules'] as const)
    for (const { id } of store.table(kind).where('listId', tool.id))
      store.table(kind).update(id, { folderId });
  for (const kind of ['events', 'eventSeries'] as const)
    for (const event of store.table(kind).where('listId', tool.id)) {
      const invitedIds = invitedTo(context, { ...event, folderId }, event);
      store.table(kind).update(event.id, { folderId, invitedIds });
    }
  if (tool.kind === 'Note') movePictures(store, tool, folderId);
  context.changed({ what: 'tool', folderId: tool.folderId, toolId: tool.id });
}

/** The pictures of a note go along, and stay where something else shows them too. */
function movePictures(store: Store, { body, folderId: before }: NoteRecord, folderId: string): void {
  const others = [
    store.table('folders').get(before)?.coverPhoto,
    ...store.table('notes').where('folderId', before),
    ...store.table('messages').where('folderId', before),
  ].map((record) => JSON.stringify(record));
  for (const { id, key, folderIds } of store.table('uploads').all()) {
    if (!folderIds.includes(before) || !body.includes(key)) continue;
    const stays = others.some((text) => text?.includes(key));
    const rest = stays ? folderIds : folderIds.filter((other) => other !== before);
    store.table('uploads').update(id, { folderIds: [...new Set([...rest, folderId])] });
  }
}

export function editStack(context: Context, id: string, { name, sortOrder }: StackInput): StackRecord {
  const { store } = context;
  const stack = openStack(context, id);
  const table = store.table('stacks');
  // A wrapper has no name to show.
  if (name != null && stack.manuallyCreated) table.update(id, { name });
  if (sortOrder != null) moveTo(stacksOf(store, stack.folderId), id, sortOrder, savePlace(table));
  context.changed({ what: 'tool', folderId: stack.folderId, toolId: id });
  return openStack(context, id);
}

export function destroyStack(context: Context, id: string): StackRecord {
  const stack = openStack(context, id);
  for (const tool of toolsOfStack(context.store, id)) dropTool(context, tool);
  context.store.table('stacks').delete(id);
  const [folderId, itemName] = [stack.folderId, stack.name || 'a subfolder'];
  noteActivity(context, { actionType: 'deleted', itemType: 'plan', folderId, itemName });
  context.changed({ what: 'tool', folderId: stack.folderId, toolId: id });
  return stack;
}

/** Drops a tool onto another tile, which becomes a subfolder, or moves it within its subfolder. */
export function editStackItem(
  context: Context,
  { discussionId, stackItemInput: { itemId, stackId, stackItemSortOrder } }: EditStackItemInput,
): Tool {
  const { store } = context;
  const tool = openTool(context, itemId);
  const target = openStack(context, stackId ?? tool.stackId);
  if (tool.folderId !== discussionId || target.folderId !== discussionId)
    throw new Error('The tool and its new place lie in different folders.');
  if (target.id !== tool.stackId) {
    updateTool(store, tool.id, { stackId: target.id });
    store.table('stacks').update(target.id, { manuallyCreated: true });
    dropEmptyWrapper(store, tool.stackId);
  }
  const save = (row: Tool, sortOrder: number) => updateTool(store, row.id, { sortOrder });
  const others = toolsOfStack(store, target.id).filter((entry) => entry.id !== tool.id);
  renumber(others.toSpliced(stackItemSortOrder ?? 0, 0, openTool(context, itemId)), save);
  context.changed({ what: 'tool', folderId: discussionId, toolId: itemId });
  return openTool(context, itemId);
}

/** Gives each tool a wrapper of its own again. */
export function moveOutOfSubfolder(context: Context, folderId: string, toolIds: string[]): void {
  const { store } = context;
  for (const id of toolIds) {
    const tool = openTool(context, id);
    if (tool.folderId !== folderId) throw new Error('The tool lies in another folder.');
    if (!store.table('stacks').get(tool.stackId)?.manuallyCreated) continue;
    updateTool(store, id, { stackId: addStack(store, folderId).id, sortOrder: 0 });
    context.changed({ what: 'tool', folderId, toolId: id });
  }
}
