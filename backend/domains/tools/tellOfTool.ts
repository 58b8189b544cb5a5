import { noteActivity } from '../../activity.ts';
import type { Context } from '../../context.ts';
import type { Tool } from '../../records.ts';
import type { ActivityItemTypeEnum } from '../../types.generated.ts';

/** What the feed files a tool under, and calls it as long as nobody has named it. */
const words: Record<Tool['kind'], [itemType: ActivityItemTypeEnum, nameless: string]> = {
  CheckList: ['task', 'a checklist'],
  EventList: ['event', 'an event list'],
  ExpenseList: ['expense', 'an expense sheet'],
  MealPlan: ['meal_plan', 'a meal plan'],
  Note: ['note', 'a note'],
  RecipeCollection: ['recipe_collection', 'a recipe box'],
  ShoppingList: ['task', 'a shopping list'],
  TaskList: ['task', 'a to-do list'],
  Widget: ['weather', 'a forecast'],
};

/** Tells in a folder that a tool is no longer there: deleted, or moved to another one. */
export function tellOfLoss(context: Context, { kind, name, folderId }: Tool, movedToId?: string): void {
  const [itemType, nameless] = words[kind];
  noteActivity(context, {
    actionType: movedToId ? 'updated' : 'deleted',
    itemType,
    folderId,
    itemName: name && name !== 'Untitled' ? name : nameless,
    ...(movedToId && { verb: 'moved', movedToId }),
  });
}
