// Rows of expense sheets, meal plans and recipe boxes.
import { addPTTimes } from '../../../src/core/dates/recipeTime.ts';
import { openList } from '../../access.ts';
import { noteActivity } from '../../activity.ts';
import type { Context } from '../../context.ts';
import { readDay } from '../../dates/dates.ts';
import { notThere } from '../../notThere.ts';
import type { Item, ListRecord, RecipeFields } from '../../records.ts';
import { mergedList, mergedText } from '../../sharedLists.ts';
import type { ActivityItemTypeEnum, ListItemInput, UpsertListItemInput } from '../../types.generated.ts';
import { addItems, deleteItem, placeInSection } from '../lists/items.ts';
import { readMetadata } from '../lists/metadata.ts';
import { sectionIn } from '../lists/sections.ts';
import { definedFields } from '../tasks/input.ts';
import { toolChanged } from '../tools/tools.ts';
import { openItem } from './search.ts';

/** The names of a recipe's fields in the JSON text that apps send. */
const recipeKeys: Record<Exclude<keyof RecipeFields, 'tags'>, string> = {
  photoUrl: 'photo_url',
  ingredients: 'ingredients',
  directions: 'directions',
  servings: 'servings',
  prepTime: 'prep_time',
  cookTime: 'cook_time',
  totalTime: 'total_time',
  mainIngredient: 'main_ingredient',
  cuisine: 'cuisine',
  recipeLink: 'recipe_link',
  notes: 'notes',
};

/** In which two people may write at one moment, with what stands between two lines. */
export const written = { ingredients: '\n\n', directions: '\n\n', notes: '\n' } as const;

const toText = (value: unknown) => (value === null || value === undefined ? null : String(value));

function toRecipe(
  context: Context,
  { metadata, tags }: ListItemInput,
  before: RecipeFields | null,
): RecipeFields {
  const values = readMetadata(metadata);
  const fields = Object.entries(recipeKeys).map(([field, key]) => {
    const stored = before?.[field as keyof typeof recipeKeys] ?? null;
    if (!(key in values)) return [field, stored];
    const given = toText(values[key]);
    const end = before && written[field as keyof typeof written];
    return [field, end ? mergedText(context, field, given, stored, end) : given];
  });
  const given = mergedList(context, 'tags', tags?.filter(Boolean), before?.tags);
  const recipe = { ...Object.fromEntries(fields), tags: given ?? before?.tags ?? [] } as RecipeFields;
  // Whoever changes one of the times may not know the other as it is by now.
  if (before && ('prep_time' in values || 'cook_time' in values))
    recipe.totalTime = addPTTimes(recipe.prepTime, recipe.cookTime);
  return recipe;
}

function toMeal(context: Context, input: ListItemInput, before: Item['meal']): Item['meal'] {
  const recipe = input.listItemId ? openItem(context, input.listItemId) : undefined;
  const { recipe_link: link = recipe ? null : before?.recipeLink } = readMetadata(input.metadata);
  return {
    category: input.mealCategoryType ?? before?.category ?? 'dinner',
    recipeId: recipe?.id ?? before?.recipeId ?? null,
    recipeLink: toText(link),
  };
}

type Details = Pick<Item, 'name' | 'amount' | 'sectionId' | 'startDate' | 'meal' | 'recipe'>;

function fieldsOf(context: Context, list: ListRecord, input: ListItemInput, before?: Item): Partial<Details> {
  const { name, amount, sectionId, date } = input;
  return definedFields<Details>({
    name: name ?? undefined,
    amount: amount ?? undefined,
    sectionId: sectionId === undefined ? undefined : sectionIn(context.store, list.id, sectionId),
    startDate: date ? readDay(date, context.viewer.timeZone) : undefined,
    meal: list.kind === 'MealPlan' ? toMeal(context, input, before?.meal ?? null) : undefined,
    recipe: list.kind === 'RecipeCollection' ? toRecipe(context, input, before?.recipe ?? null) : undefined,
  });
}

const kinds: Partial<Record<ListRecord['kind'], ActivityItemTypeEnum>> = {
  ExpenseList: 'expense',
  MealPlan: 'meal_plan',
  RecipeCollection: 'recipe_collection',
};

function tell(
  context: Context,
  { id: listId, kind, folderId }: ListRecord,
  { id: itemId, name }: Item,
): void {
  const itemType = kinds[kind];
  if (itemType)
    noteActivity(context, { actionType: 'created', itemType, itemId, listId, folderId, itemName: name });
}

/** A meal can't be named apart from its recipe. */
function renameMeals(context: Context, { id, name }: Item): void {
  const items = context.store.table('items');
  for (const { id: mealId, meal, listId, folderId } of items.all()) {
    if (meal?.recipeId !== id) continue;
    items.update(mealId, { name });
    context.changed({ what: 'list', folderId, toolId: listId });
  }
}

/** Makes, changes or deletes a row; answers nothing for a deleted one. */
export function saveItem(context: Context, request: UpsertListItemInput): Item | undefined {
  const { store } = context;
  const list = openList(context, request.listId);
  const items = store.table('items');
  const before = items.get(request.listItemId);
  if (request.listItemId && before?.listId !== list.id) throw notThere();
  toolChanged(context, list.id);
  if (request.delete) {
    if (before) deleteItem(store, before);
    return undefined;
  }
  const input = request.input ?? {};
  const fields = fieldsOf(context, list, input, before);
  const saved = before
    ? items.update(before.id, fields)
    : (addItems(context, list, [{ ...fields, name: input.name ?? '' }])[0] as Item);
  if (!before) tell(context, list, saved);
  else if (saved.recipe && saved.name !== before.name) renameMeals(context, saved);
  if (input.sortOrder != null) placeInSection(context, list, saved.id, input.sortOrder);
  return items.get(saved.id);
}
