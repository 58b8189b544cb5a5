import type { Context } from '../../context.ts';
import type { Filter } from '../../graphql/filter.ts';
import type { Item, ListRecord } from '../../records.ts';
import type { MealCategoryType } from '../../types.generated.ts';
import { findLists } from '../lists/lists.ts';
import { toListItem } from '../lists/rows.ts';

const courses: MealCategoryType[] = ['breakfast', 'lunch', 'dinner', 'snacks'];

const course = ({ meal }: Item) => (meal ? courses.indexOf(meal.category) : 0);

/** By day and course. */
const byMeal = (a: Item, b: Item) =>
  (a.startDate ?? '').localeCompare(b.startDate ?? '') || course(a) - course(b) || a.sortOrder - b.sortOrder;

const byName = (a: Item, b: Item) => a.name.localeCompare(b.name, undefined, { sensitivity: 'base' });
const newestFirst = (a: Item, b: Item) => b.createdAt.localeCompare(a.createdAt) || a.sortOrder - b.sortOrder;

/** The items among which a filter's days, search text and order choose. */
export function chosen(items: Item[], filter: Filter): Item[] {
  const from = filter.date('start_date')?.day;
  const to = filter.date('end_date')?.day;
  const search = filter.search.toLocaleLowerCase();
  const found = items.filter(
    ({ name, startDate }) =>
      (!from || (startDate ?? '') >= from) &&
      (!to || (startDate !== null && startDate <= to)) &&
      name.toLocaleLowerCase().includes(search),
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
  const lists = new Map(
    findLists(context, listFilter(filter)).map((list): [string, ListRecord] => [list.id, list]),
  );
  const all = ids
    ? items.getAll(ids).filter(({ listId }) => lists.has(listId))
    : [...lists.keys()].flatMap((listId) => items.where('listId', listId));
  return chosen(all, filter);
}

/** The terms that choose lists; the others are about their items. */
const listFilter = (filter: Filter): Filter => filter.only(['list_type', 'discussion_id']);

/** A recipe shows as such, every other item as a row of its list. */
export function toUnion(context: Context, item: Item) {
  const recipe: Item & { __typename: 'RecipeListItem' } = { ...item, __typename: 'RecipeListItem' };
  return item.recipe ? recipe : toListItem(context, { item });
}
