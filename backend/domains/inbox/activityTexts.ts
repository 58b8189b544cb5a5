import { visibleFolder } from '../../access.ts';
import type { Context } from '../../context.ts';
import type { ActivityRecord, Records } from '../../records.ts';
import type { Store } from '../../storage/store.ts';
import type { ActivityActionTypeEnum, ActivityItemTypeEnum } from '../../types.generated.ts';

const verbs: Record<ActivityActionTypeEnum, string> = {
  added: 'joined',
  assigned: 'assigned',
  completed: 'completed',
  created: 'added',
  deleted: 'deleted',
  incompleted: 'reopened',
  installed: 'installed',
  invited: 'invited people to',
  unassigned: 'unassigned',
  updated: 'changed',
};

const plurals: Record<ActivityItemTypeEnum, string> = {
  event: 'events',
  expense: 'expenses',
  meal_plan: 'meals',
  note: 'notes',
  plan: 'folders',
  recipe_collection: 'recipes',
  task: 'to-dos',
  weather: 'forecasts',
};

export const typeNames: Record<ActivityItemTypeEnum, string> = {
  event: 'DailyPlanItem',
  expense: 'ListItem',
  meal_plan: 'ListItem',
  note: 'Note',
  plan: 'Discussion',
  recipe_collection: 'RecipeListItem',
  task: 'Tasks',
  weather: 'Widget',
};

const nameless: Record<ActivityItemTypeEnum, string> = {
  event: 'an event',
  expense: 'an expense',
  meal_plan: 'a meal',
  note: 'a note',
  plan: 'a folder',
  recipe_collection: 'a recipe',
  task: 'a to-do',
  weather: 'a forecast',
};

const tables = {
  event: 'events',
  expense: 'items',
  meal_plan: 'items',
  note: 'notes',
  plan: null,
  recipe_collection: 'items',
  task: 'items',
  weather: 'widgets',
} as const satisfies Record<ActivityItemTypeEnum, keyof Records | null>;

/** What something is called by now. What has left the folder keeps the name that it had there. */
export function titleOf(
  store: Store,
  { itemType, folderId }: ActivityRecord,
  { itemId, name }: ActivityRecord['items'][number],
): string {
  const table = tables[itemType];
  const item = table ? store.table(table).get(itemId) : undefined;
  const title = (item?.folderId === folderId && item.name) || name;
  return title && title !== 'Untitled' ? title : nameless[itemType];
}

const bold = (text: string) => ({ text, font_weight: 'bold' });

/** "Sam added Milk", or "Sam added 5 to-dos in Chores". */
export function bodyOf(context: Context, activity: ActivityRecord): string {
  const { store } = context;
  const { actorId, actionType, verb, itemType, items, listId, folderId, movedToId } = activity;
  const who = bold(store.table('people').get(actorId)?.firstName ?? 'Somebody');
  const does = { text: verb ?? verbs[actionType] };
  const [first] = items;
  // What the other folder is called is for those who are there.
  const target = movedToId && (visibleFolder(context, movedToId)?.name ?? 'another folder');
  const whither = target ? [{ text: 'to' }, bold(target)] : [];
  if (first && items.length === 1)
    return JSON.stringify([who, does, bold(titleOf(store, activity, first)), ...whither]);
  const list = store.table('lists').get(listId);
  const what = bold(`${items.length} ${plurals[itemType]}`);
  // What a list is called in another folder is for those who are there.
  const place = list?.folderId === folderId && list.name ? [{ text: 'in' }, bold(list.name)] : [];
  return JSON.stringify([who, does, what, ...place]);
}
