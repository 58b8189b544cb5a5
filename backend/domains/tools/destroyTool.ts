import type { Context } from '../../context.ts';
import type { Tool } from '../../records.ts';
import type { Table } from '../../storage/store.ts';
import { endSeries } from '../events/events.ts';
import { deleteItem } from '../lists/items.ts';
import { endSchedule } from '../tasks/endSchedule.ts';
import { tellOfLoss } from './tellOfTool.ts';
import { dropEmptyWrapper } from './tools.ts';

/** Deletes a tool, and tells its folder. */
export function destroyTool(context: Context, tool: Tool): void {
  tellOfLoss(context, tool);
  dropTool(context, tool);
}

/** Deletes a tool with everything in it. */
export function dropTool(context: Context, tool: Tool): void {
  const { store, changed } = context;
  if (tool.kind === 'Note') {
    for (const visit of store.table('noteVisits').where('noteId', tool.id))
      store.table('noteVisits').delete(visit.id);
    store.table('notes').delete(tool.id);
  } else if (tool.kind === 'Widget') {
    store.table('widgets').delete(tool.id);
  } else {
    for (const { id } of store.table('schedules').where('listId', tool.id)) endSchedule(context, id);
    for (const { id } of store.table('eventSeries').where('listId', tool.id)) endSeries(store, id);
    for (const item of store.table('items').where('listId', tool.id)) deleteItem(store, item);
    for (const kind of ['sections', 'pendingRecipes', 'events'] as const) {
      const table = store.table(kind) as unknown as Table<{ id: string; listId: string | null }>;
      for (const row of table.where('listId', tool.id)) table.delete(row.id);
    }
    store.table('lists').delete(tool.id);
  }
  for (const mark of store.table('toolMarks').where('toolId', tool.id))
    store.table('toolMarks').delete(mark.id);
  dropEmptyWrapper(store, tool.stackId);
  changed({ what: 'tool', folderId: tool.folderId, toolId: tool.id });
}
