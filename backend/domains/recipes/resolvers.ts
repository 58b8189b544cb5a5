import { opened, visibleFolder } from '../../access.ts';
import type { Context } from '../../context.ts';
import { reachable } from '../../files/files.ts';
import { page } from '../../graphql/connection.ts';
import { Filter } from '../../graphql/filter.ts';
import type { Item, ListRecord, PendingRecipe, RecipeFields } from '../../records.ts';
import type { Resolvers } from '../../types.generated.ts';
import { findLists } from '../lists/lists.ts';
import { inListOrder, sectionsOf, toListItem } from '../lists/rows.ts';
import { listFields } from '../tools/fields.ts';
import { toolChanged } from '../tools/tools.ts';
import { mealReminderOf } from './reminders.ts';
import { saveItemOnce } from './retries.ts';
import { chosen, findItems, openItem, toUnion } from './search.ts';

const MILLION = 1_000_000;

const byId = ({ id }: { id: string }) => id;

const itemsOf = ({ store }: Context, { id }: ListRecord) => store.table('items').where('listId', id);

const metadata = (list: ListRecord) =>
  Object.keys(list.metadata).length > 0 ? JSON.stringify(list.metadata) : null;

const text = (list: ListRecord, key: string) => {
  const value = list.metadata[key];
  return typeof value === 'string' ? value : null;
};

const field = (name: Exclude<keyof RecipeFields, 'tags'>) => (parent: Item | PendingRecipe) =>
  parent.recipe?.[name];

const recipeFields = {
  photoUrl: ({ recipe }: Item | PendingRecipe, _: object, context: Context) =>
    reachable(context, recipe?.photoUrl),
  ingredients: field('ingredients'),
  directions: field('directions'),
  servings: field('servings'),
  prepTime: field('prepTime'),
  cookTime: field('cookTime'),
  totalTime: field('totalTime'),
  mainIngredient: field('mainIngredient'),
  cuisine: field('cuisine'),
};

/** The number of meals of each course for each day, as JSON. */
function countPerDate(items: Item[]): string {
  const days: Record<string, Record<string, number>> = {};
  for (const { startDate, meal } of items) {
    if (!startDate || !meal) continue;
    const day = days[startDate] ?? {};
    days[startDate] = { ...day, [meal.category]: (day[meal.category] ?? 0) + 1 };
  }
  return JSON.stringify(days);
}

export const recipes = {
  Query: {
    listItem: (_, { id }, context) => openItem(context, id),
    listItems: (_, args, context) => {
      const { nodes, ...rest } = page(findItems(context, new Filter(args.query)), args, byId);
      return { ...rest, nodes: nodes.map((item) => toUnion(context, item)) };
    },
    mealPlans: (_, { date }, context) =>
      page(
        findLists(context, new Filter('list_type:MealPlan')).filter(
          (list) => (text(list, 'start_date') ?? date) <= date && (text(list, 'end_date') ?? date) >= date,
        ),
        {},
        byId,
        null,
      ),
  },
  Mutation: {
    upsertListItem: (_, { input }, context) => {
      const item = saveItemOnce(context, input);
      return { unionListItem: item && toUnion(context, item) };
    },
    destroyPendingRecipes: (_, { input }, context) => {
      const pending = context.store.table('pendingRecipes');
      for (const id of input.pendingRecipeIds) {
        const recipe = pending.get(id);
        const list = context.store.table('lists').get(recipe?.listId);
        if (!recipe || !list) continue;
        opened(context, list);
        pending.delete(id);
        toolChanged(context, list.id);
      }
      return { success: true };
    },
  },
  ExpenseList: {
    ...listFields,
    metadata,
    expenseTotal: (list, _, context) =>
      // Fractions like 0.1 and 0.2 don't come out even; whole millionths do.
      itemsOf(context, list).reduce((total, { amount }) => total + Math.round((amount ?? 0) * MILLION), 0) /
      MILLION,
    budgetTotal: (list) => Number(list.metadata.budget_total) || 0,
    showBudget: (list) => list.metadata.show_budget === true,
    currency: (list) => text(list, 'currency'),
    items: (list, args, context) => {
      const rows = inListOrder(
        context.store,
        list.id,
        itemsOf(context, list).map((item) => ({ item })),
      );
      const { nodes, ...rest } = page(rows, args, ({ item }) => item?.id ?? '');
      return { ...rest, nodes: nodes.map((row) => toListItem(context, row)) };
    },
  },
  RecipeCollection: {
    ...listFields,
    metadata,
    totalCount: (list, _, context) => itemsOf(context, list).length,
    sections: ({ id }, _, { store }) => sectionsOf(store, id),
    items: (list, args, context) => page(chosen(itemsOf(context, list), new Filter(args.query)), args, byId),
  },
  MealPlan: {
    ...listFields,
    metadata,
    startDate: (list) => text(list, 'start_date'),
    endDate: (list) => text(list, 'end_date'),
    reminder: (list, _, context) => mealReminderOf(context, list),
    reminderUsers: ({ reminderUserIds }, _, { store }) => store.table('people').getAll(reminderUserIds),
    countPerDate: (list, { query }, context) =>
      countPerDate(chosen(itemsOf(context, list), new Filter(query))),
    pendingRecipes: ({ id }, _, { store }) => store.table('pendingRecipes').where('listId', id),
    items: (list, args, context) => {
      const filter = new Filter(args.query);
      const size = filter.date('start_date') ? null : undefined;
      const { nodes, ...rest } = page(chosen(itemsOf(context, list), filter), args, byId, size);
      return { ...rest, nodes: nodes.map((item) => toListItem(context, { item })) };
    },
  },
  RecipeListItem: {
    ...recipeFields,
    key: ({ id }) => `r-${id}`,
    recipeLink: field('recipeLink'),
    notes: field('notes'),
    tags: ({ recipe }) => recipe?.tags.map((name) => ({ id: name.toLocaleLowerCase(), name })),
    section: ({ sectionId }, _, { store }) => store.table('sections').get(sectionId),
    // A meal may be made from a recipe of a folder that not everybody sees.
    discussion: ({ folderId }, _, context) => visibleFolder(context, folderId),
  },
  PendingRecipeListItem: recipeFields,
} satisfies Resolvers;
