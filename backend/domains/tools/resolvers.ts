import { randomUUID } from 'node:crypto';
import { ifOpen, openFolder, openWidget } from '../../access.ts';
import { noteActivity } from '../../activity.ts';
import type { Context } from '../../context.ts';
import { page } from '../../graphql/connection.ts';
import { Filter } from '../../graphql/filter.ts';
import type { Tool, ToolMark, WidgetRecord } from '../../records.ts';
import { moveTo } from '../../storage/ordering.ts';
import { once } from '../../tries.ts';
import type {
  CreateWidgetInput,
  EditToolFavoriteInput,
  Resolvers,
  WidgetInput,
} from '../../types.generated.ts';
import { foldersOf } from '../folders/folders.ts';
import { destroyTool } from './destroyTool.ts';
import { toolFields } from './fields.ts';
import {
  addStack,
  destroyStack,
  editStack,
  editStackItem,
  moveOutOfSubfolder,
  openStack,
  placeFor,
  stacksOf,
} from './stacks.ts';
import { markOf, openTool, setMark, toolChanged, toolsOfFolder, toolsOfStack } from './tools.ts';

const latest = (a = '', b = '') => b.localeCompare(a);

function findTools(context: Context, filter: Filter): Tool[] {
  const { store, viewer } = context;
  const mark = (tool: Tool): Partial<ToolMark> => markOf(store, tool.id, viewer.id) ?? {};
  const orders: Record<string, (a: Tool, b: Tool) => number> = {
    custom: (a, b) =>
      (mark(a).sortOrder ?? 0) - (mark(b).sortOrder ?? 0) ||
      latest(mark(a).favoriteAt ?? '', mark(b).favoriteAt ?? ''),
    most_recent: (a, b) => latest(mark(a).usedAt, mark(b).usedAt),
    created_at: (a, b) => latest(a.createdAt, b.createdAt),
    edited_at: (a, b) => latest(a.editedAt, b.editedAt),
    alphabetical: (a, b) => (a.name ?? '').localeCompare(b.name ?? ''),
  };
  return foldersOf(context, { states: ['active'] })
    .flatMap(({ id }) => toolsOfFolder(store, id))
    .filter((tool) => !filter.flag('favorites') || mark(tool).favorite)
    .sort(orders[filter.text('sort') ?? ''] ?? orders.most_recent);
}

function editFavorite(context: Context, { toolId, input }: EditToolFavoriteInput): Tool {
  const { store, viewer } = context;
  const tool = openTool(context, toolId);
  const starred = () =>
    findTools(context, new Filter('favorites:true sort:custom')).map(
      ({ id }) => markOf(store, id, viewer.id)!,
    );
  const { favorite, sortOrder } = input;
  if (favorite != null && favorite !== (markOf(store, toolId, viewer.id)?.favorite ?? false)) {
    const first = Math.min(1, ...starred().map((mark) => mark.sortOrder)) - 1;
    const favoriteAt = favorite ? context.now().toISOString() : null;
    setMark(context, toolId, { favorite, favoriteAt, sortOrder: first });
  }
  const moved = markOf(store, toolId, viewer.id);
  if (sortOrder != null && moved)
    moveTo(starred(), moved.id, sortOrder, (mark, place) =>
      setMark(context, mark.toolId, { sortOrder: place }),
    );
  return tool;
}

export function createWidget(context: Context, { discussionId, input }: CreateWidgetInput): WidgetRecord {
  const { store, viewer } = context;
  openFolder(context, discussionId);
  const now = context.now().toISOString();
  const widget = store.table('widgets').put({
    id: randomUUID(),
    kind: 'Widget',
    type: input.type ?? 'WeatherForecast',
    folderId: discussionId,
    ...placeFor(context, discussionId, input.stackId),
    name: input.name ?? null,
    metadata: input.metadata ?? null,
    createdAt: now,
    createdById: viewer.id,
    editedAt: now,
    aiGeneratingAt: null,
    aiDescription: null,
    emptyStateCopy: null,
  });
  noteActivity(context, {
    actionType: 'created',
    itemType: 'weather',
    itemId: widget.id,
    folderId: discussionId,
    itemName: widget.name ?? '',
  });
  toolChanged(context, widget.id);
  return widget;
}

function editWidget(context: Context, id: string, input: WidgetInput): WidgetRecord {
  const { name, metadata } = openWidget(context, id);
  const change = { name: input.name ?? name, metadata: input.metadata ?? metadata };
  const widget = context.store.table('widgets').update(id, change);
  toolChanged(context, id);
  return widget;
}

export const tools = {
  Query: {
    stack: (_, { stackId }, context) => openStack(context, stackId),
    stacks: (_, args, context) => {
      const folder = openFolder(context, args.discussionId);
      return page(stacksOf(context.store, folder.id), args, ({ id }) => id);
    },
    tools: (_, args, context) => page(findTools(context, new Filter(args.query)), args, ({ id }) => id, null),
    widget: (_, { widgetId }, context) => openWidget(context, widgetId),
  },
  Mutation: {
    createStack: (_, { input: { discussionId, input } }, context) => {
      openFolder(context, discussionId);
      const stack = addStack(context.store, discussionId, input.name?.trim() ?? '');
      return { stack: editStack(context, stack.id, { sortOrder: input.sortOrder }) };
    },
    editStack: (_, { input: { stackId, input } }, context) => ({ stack: editStack(context, stackId, input) }),
    destroyStack: (_, { input: { stackId } }, context) => ({ stack: destroyStack(context, stackId) }),
    editStackItem: (_, { input }, context) => ({ stackItem: editStackItem(context, input) }),
    bulkMoveItems: (_, { input: { discussionId, stackItemMoves } }, context) => {
      const discussion = openFolder(context, discussionId);
      moveOutOfSubfolder(
        context,
        discussionId,
        stackItemMoves.map(({ itemId }) => itemId),
      );
      return { discussion };
    },
    editToolFavorite: (_, { input }, context) => ({ tool: editFavorite(context, input) }),
    createWidget: (_, { input: request }, context) => ({
      widget: once(
        context,
        { ...request.input, idempotencyKey: context.retryKey },
        {
          make: () => createWidget(context, request),
          find: (_, id) => ifOpen(context, context.store.table('widgets').get(id)),
          change: (_, { id }, input) => editWidget(context, id, input),
        },
      ),
    }),
    editWidget: (_, { input: { widgetId, input } }, context) => ({
      widget: editWidget(context, widgetId, input),
    }),
    destroyWidget: (_, { input: { widgetId } }, context) => {
      destroyTool(context, openWidget(context, widgetId));
      return { widgetId };
    },
  },
  Stack: { items: ({ id }, _, { store }) => toolsOfStack(store, id) },
  Widget: toolFields,
} satisfies Resolvers;
