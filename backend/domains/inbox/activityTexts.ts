import type { ActivityRecord } from '../../records.ts';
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

const bold = (text: string) => ({ text, font_weight: 'bold' });

/** "Sam added Milk", or "Sam added 5 to-dos in Chores". */
export function bodyOf(
  store: Store,
  { actorId, actionType, itemType, items, listId }: ActivityRecord,
): string {
  const who = bold(store.table('people').get(actorId)?.firstName ?? 'Somebody');
  const does = { text: verbs[actionType] };
  const [first] = items;
  if (items.length === 1) return JSON.stringify([who, does, bold(first?.name ?? '')]);
  const place = store.table('lists').get(listId)?.name;
  const what = bold(`${items.length} ${plurals[itemType]}`);
  return JSON.stringify([who, does, what, ...(place ? [{ text: 'in' }, bold(place)] : [])]);
}
