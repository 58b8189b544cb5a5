import { beforeEach, expect, test } from 'vitest';
import { type Household, household } from '../../household.ts';

let home: Household;
let box: string;

const ask: Household['ask'] = (...request) => home.ask(...request);
function newList(type: string, userIds: string[]): string {
  const folder = ask('ann', 'CreateDiscussion', { input: { name: type, userIds } }).createDiscussion
    .discussion;
  const input = { discussionId: folder.id, input: { type, name: null } };
  return ask('ann', 'CreateList', { input }).createList.list.id;
}
const save = (person: string, listId: string, input: object, listItemId?: string) =>
  ask(person, 'UpsertListItem', { input: { listId, listItemId, input } }).upsertListItem.unionListItem;

beforeEach(() => {
  home = household('2027-05-12T15:00:00Z');
  box = newList('RecipeCollection', ['ann']);
});

test('Each word of a search stands in the name or in a tag', () => {
  save('ann', box, { name: 'Chicken noodle soup', tags: ['Quick', 'Winter'] });
  save('ann', box, { name: 'Zucchini noodles' });
  const names = (search: string) =>
    ask('ann', 'ListItems', {
      query: `sort:name reverse:false list_type:RecipeCollection search:${encodeURI(search)}`,
    }).listItems.nodes.map(({ name }: { name: string }) => name);
  expect(names('noodle')).toEqual(['Chicken noodle soup', 'Zucchini noodles']);
  expect(names('soup chicken')).toEqual(['Chicken noodle soup']);
  expect(names('quick noodle')).toEqual(['Chicken noodle soup']);
  expect(names('quick zucchini')).toEqual([]);
});

test('A recipe whose times two people change at one moment takes as long as both say', () => {
  const change = (metadata: object, id?: string) =>
    save('ann', box, { metadata: JSON.stringify(metadata) }, id);
  const { id } = change({ prep_time: 'PT15M', cook_time: 'PT35M', total_time: 'PT50M' });
  change({ prep_time: 'PT45M', total_time: 'PT1H20M' }, id);
  expect(change({ cook_time: 'PT3H', total_time: 'PT3H15M' }, id).totalTime).toBe('PT3H45M');
});

test('Whoever sees a meal may read its recipe, under its present name, and move the meal, but not open the box', () => {
  const recipe = save('ann', box, { name: 'Soup', metadata: JSON.stringify({ ingredients: 'salt' }) });
  expect(() => ask('bob', 'ListItem', { id: recipe.id })).toThrow();
  const plan = newList('MealPlan', ['ann', 'bob']);
  const meal = save('ann', plan, { name: 'Soup', date: '2027-05-13', listItemId: recipe.id });
  expect(ask('bob', 'ListItem', { id: recipe.id }).listItem.ingredients).toBe('salt');
  save('ann', box, { name: 'Broth' }, recipe.id);
  expect(save('bob', plan, { date: '2027-05-14' }, meal.id)).toMatchObject({
    name: 'Broth',
    startDate: '2027-05-14',
    recipe: { id: recipe.id },
  });
  expect(() => save('bob', box, { name: 'Mine' }, recipe.id)).toThrow();
  expect(() => ask('stranger', 'ListItem', { id: recipe.id })).toThrow();
});

test('A meal that one person names and another moves keeps its new name, its new day and its link', () => {
  const plan = newList('MealPlan', ['ann', 'bob']);
  const metadata = JSON.stringify({ recipe_link: 'https://example.com/soup' });
  const { id } = save('ann', plan, { name: 'Soup', date: '2027-05-13', metadata });
  save('ann', plan, { date: '2027-05-14' }, id);
  expect(save('bob', plan, { name: 'Stew' }, id)).toMatchObject({
    name: 'Stew',
    startDate: '2027-05-14',
    recipeLink: 'https://example.com/soup',
  });
});

test('A plan gives all meals of the days asked for, and meals are found by their ids in the archive too', () => {
  const plan = newList('MealPlan', ['ann']);
  const meals = Array.from({ length: 30 }, (_, index) =>
    save('ann', plan, { name: `Meal ${index}`, date: index < 28 ? '2027-05-13' : '2027-05-20' }),
  );
  const { list } = ask('ann', 'List', { listId: plan, query: 'start_date:2027-05-12 end_date:2027-05-19' });
  expect(list.items.nodes).toHaveLength(28);
  const discussionId = list.discussion.id;
  ask('ann', 'EditDiscussion', { input: { discussionId, discussionInput: { archived: true } } });
  const query = `id:${meals[3].id},${meals[29].id}`;
  expect(ask('ann', 'ListItems', { query }).listItems.nodes).toHaveLength(2);
  expect(ask('bob', 'ListItems', { query }).listItems.nodes).toEqual([]);
});

test('Who has left the folder of a recipe reads it no longer, also through a meal of their own', () => {
  const discussionId = ask('ann', 'CreateDiscussion', { input: { name: 'Box', userIds: ['ann', 'bob'] } })
    .createDiscussion.discussion.id;
  const ownFolder = ask('bob', 'CreateDiscussion', { input: { name: 'Mine', userIds: ['bob'] } })
    .createDiscussion.discussion.id;
  const list = (person: string, id: string, type: string) =>
    ask(person, 'CreateList', { input: { discussionId: id, input: { type, name: null } } }).createList.list
      .id;
  const recipe = save('ann', list('ann', discussionId, 'RecipeCollection'), { name: 'Soup' });
  const plan = list('bob', ownFolder, 'MealPlan');
  const meal = { name: 'Soup', date: '2027-05-13', listItemId: recipe.id };
  const { id } = save('bob', plan, meal);
  ask('ann', 'DestroyUserDiscussion', { input: { discussionId, userIds: ['bob'] } });
  expect(() => ask('bob', 'ListItem', { id: recipe.id })).toThrow();
  expect(save('bob', plan, { name: 'Soup', date: '2027-05-14' }, id).recipe).toBeNull();
});
