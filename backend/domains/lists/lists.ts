import { randomUUID } from 'node:crypto';
import { openFolder, openList } from '../../access.ts';
import type { Context } from '../../context.ts';
import type { Filter } from '../../graphql/filter.ts';
import type { ListRecord, MealPreference } from '../../records.ts';
import { mergedList, mergedPeople } from '../../sharedLists.ts';
import { nameFinder } from '../../typedWords.ts';
import type {
  EditListBulkStatusInput,
  EditListInput,
  ListInput,
  ListTypeEnum,
  MealPlanPreferenceInput,
} from '../../types.generated.ts';
import { foldersOf } from '../folders/folders.ts';
import { destroyTool } from '../tools/destroyTool.ts';
import { moveToFolder, placeFor } from '../tools/stacks.ts';
import { toolChanged } from '../tools/tools.ts';
import { readMetadata } from './metadata.ts';

export const LIST_KINDS: readonly string[] = Object.keys({
  CheckList: true,
  EventList: true,
  ExpenseList: true,
  MealPlan: true,
  RecipeCollection: true,
  ShoppingList: true,
  TaskList: true,
} satisfies Record<ListTypeEnum, true>);

export function createList(
  context: Context,
  folderId: string,
  kind: ListTypeEnum,
  { name, stackId, metadata }: Pick<ListInput, 'name' | 'stackId' | 'metadata'>,
): ListRecord {
  const { store, viewer } = context;
  openFolder(context, folderId);
  const now = context.now().toISOString();
  const list = store.table('lists').put({
    id: randomUUID(),
    kind,
    folderId,
    ...placeFor(context, folderId, stackId),
    name: name ?? (kind === 'ShoppingList' ? 'Shopping list' : null),
    createdAt: now,
    createdById: viewer.id,
    editedAt: now,
    aiGeneratingAt: null,
    aiDescription: null,
    emptyStateCopy: null,
    metadata: readMetadata(metadata),
    reminderUserIds: [],
    preference: null,
  });
  toolChanged(context, list.id);
  return list;
}

export function editList(context: Context, { listId, input, preferenceInput }: EditListInput): ListRecord {
  const { store } = context;
  const before = openList(context, listId);
  if (input.discussionId && input.discussionId !== before.folderId)
    moveToFolder(context, before, input.discussionId);
  const change: Partial<ListRecord> = {};
  if (input.name != null) change.name = input.name;
  if (input.metadata) {
    const metadata = readMetadata(input.metadata);
    change.metadata = { ...before.metadata, ...metadata };
    if (metadata.reminder) change.reminderTimeZone = context.viewer.timeZone;
  }
  // Without a reminder the plan may still name those whom the last one was for.
  const reminded = before.metadata.reminder ? before.reminderUserIds : undefined;
  const reminderUserIds = mergedPeople(context, 'reminderUserIds', input.reminderUserIds, reminded);
  if (reminderUserIds) change.reminderUserIds = reminderUserIds;
  if (preferenceInput) change.preference = withPreference(context, before.preference, preferenceInput);
  const list = store.table('lists').update(listId, change);
  toolChanged(context, listId);
  return list;
}

function withPreference(
  context: Context,
  before: MealPreference | null,
  input: MealPlanPreferenceInput,
): MealPreference {
  const { diet, numberOfAdults, numberOfChildren } = input;
  const merged = (field: 'allergies' | 'dislikes') =>
    mergedList(context, field, input[field], before?.[field]) ?? before?.[field] ?? [];
  return {
    id: before?.id ?? randomUUID(),
    diet: diet ?? before?.diet ?? [],
    allergies: merged('allergies'),
    dislikes: merged('dislikes'),
    numberOfAdults: numberOfAdults ?? before?.numberOfAdults ?? 2,
    numberOfChildren: numberOfChildren ?? before?.numberOfChildren ?? 2,
  };
}

/** Sets all items of a list at once, or deletes those of one status. */
export function editAllItems(context: Context, input: EditListBulkStatusInput): ListRecord {
  const list = openList(context, input.listId);
  const items = context.store.table('items');
  const completedAt = input.status === 'complete' ? context.now().toISOString() : null;
  for (const item of items.where('listId', list.id)) {
    const isSame = item.status === input.status;
    if (input.delete && isSame) items.delete(item.id);
    if (!input.delete && !isSame) items.update(item.id, { status: input.status, completedAt });
  }
  toolChanged(context, list.id);
  return openList(context, list.id);
}

export const destroyList = (context: Context, id: string): void =>
  destroyTool(context, openList(context, id));

/** The lists of all folders that aren't archived, or of the folders that are named. */
export function findLists(context: Context, filter: Filter): ListRecord[] {
  const kinds = filter.list('list_type');
  const folderIds = filter.list('discussion_id');
  const ids = filter.list('id');
  const isFound = nameFinder(filter.search);
  const lists = foldersOf(context, folderIds ? {} : { states: ['active'] })
    .filter(({ id }) => !folderIds || folderIds.includes(id))
    .flatMap(({ id }) => context.store.table('lists').where('folderId', id))
    .filter(
      (list) =>
        (!kinds || kinds.includes(list.kind)) && (!ids || ids.includes(list.id)) && isFound(list.name),
    );
  if (filter.text('sort') !== 'name') return lists;
  return lists.sort((a, b) => (a.name ?? '').localeCompare(b.name ?? '', undefined, { sensitivity: 'base' }));
}
