import { membershipOf, opened } from '../../access.ts';
import type { Context } from '../../context.ts';
import { Filter } from '../../graphql/filter.ts';
import type { Item } from '../../records.ts';
import { nameFinder } from '../../typedWords.ts';
import type { MealCategoryType } from '../../types.generated.ts';
import { findLists } from '../lists/lists.ts';
import { recipeOf, toListItem } from '../lists/rows.ts';

const courses: MealCategoryType[] = ['breakfast', 'lunch', 'dinner', 'snacks'];

const course = ({ meal }: Item) => (meal ? courses.indexOf(meal.category) : 0);

/** By day and course. */
const byMeal = (a: Item, b: Item) =>
  (a.startDate ?? '').localeCompare(b.startDate ?? '') || course(a) - course(b) || a.sortOrder - b.sortOrder;

// Made once: `localeCompare` makes one for each pair of names.
const { compare } = new Intl.Collator(undefined, { sensitivity: 'base' });
const byName = (a: Item, b: Item) => compare(a.name, b.name);
const newestFirst = (a: Item, b: Item) => b.createdAt.localeCompare(a.createdAt) || a.sortOrder - b.sortOrder;

/** The items among which a filter's days, search text and order choose. */
export function chosen(items: Item[], filter: Filter): Item[] {
  const from = filter.date('start_date')?.day;
  const to = filter.date('end_date')?.day;
  const isFound = nameFinder(filter.search);
  const found = items.filter(
    (item) =>
      (!from || (item.startDate ?? '') >= from) &&
      (!to || (item.startDate !== null && item.startDate <= to)) &&
      isFound([item.name, ...(item.recipe?.tags ?? [])].join('\n')),
  );
  const sort = filter.text('sort');
  if (sort === 'name') found.sort(byName);
  else if (sort?.startsWith('created')) found.sort((a, b) => newestFirst(b, a));
  else found.sort((a, b) => (a.meal ? byMeal(a, b) : newestFirst(a, b)));
  return filter.flag('reverse') ? found.reverse() : found;
}

/** Items of all folders, of the kinds of lists that are named, or those with the ids that are named. */
export function findItems(context: Context, filter: Filter): Item[] {
  const items = context.store.table('items');
  const ids = filter.list('id');
  // What is named comes from wherever its reader may see it, archived folders included.
  const all = ids
    ? items.getAll(ids).filter(({ folderId }) => membershipOf(context, folderId))
    : findLists(context, listFilter(filter)).flatMap(({ id }) => items.where('listId', id));
  return chosen(all, filter);
}

/** A recipe is open to all who see a meal that is made from it, wherever its box lies. */
export function openItem(context: Context, id: string): Item {
  const item = context.store.table('items').get(id);
  const isPlanned = () =>
    findItems(context, new Filter('list_type:MealPlan')).some((meal) => recipeOf(context, meal)?.id === id);
  return item?.recipe && !membershipOf(context, item.folderId) && isPlanned() ? item : opened(context, item);
}

/** The terms that choose lists; the others are about their items. */
const listFilter = (filter: Filter): Filter => filter.only(['list_type', 'discussion_id']);

/** A recipe shows as such, every other item as a row of its list. */
export function toUnion(context: Context, item: Item) {
  const recipe: Item & { __typename: 'RecipeListItem' } = { ...item, __typename: 'RecipeListItem' };
  return item.recipe ? recipe : toListItem(context, { item });
}
