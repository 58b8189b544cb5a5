import { beforeEach, expect, test, vi } from 'vitest';
import { type Household, household } from '../../household.ts';
import { Table } from '../../storage/store.ts';
import { categoryOf } from './shoppingCatalogue.ts';

let home: Household;
let folderId: string;

const ask: Household['ask'] = (...request) => home.ask(...request);
const newList = (type: string): string =>
  ask('ann', 'CreateList', { input: { discussionId: folderId, input: { type, name: type } } }).createList.list
    .id;
const add = (listId: string, name: string, more: object = {}) =>
  ask('ann', 'CreateTask', { input: { taskInput: { listId, name, emoji: ' ', status: 'pending', ...more } } })
    .createTask.task;
const read = (listId: string, query = 'status:pending') =>
  ask('bob', 'List', { listId, query, first: 25 }).list;
const names = (listId: string, query?: string) =>
  read(listId, query).items.nodes.map(({ name }: { name: string }) => name);
const edit = (id: string, taskPartialInput: object) =>
  ask('bob', 'EditTaskPartial', { input: { id, taskType: 'Task', taskPartialInput } });

beforeEach(() => {
  home = household('2026-03-05T15:00:00Z');
  const input = { name: '🏡 Home', userIds: ['ann', 'bob'] };
  folderId = ask('ann', 'CreateDiscussion', { input }).createDiscussion.discussion.id;
});

test('A new item comes first, in the section that its name finds or makes', () => {
  const list = newList('ShoppingList');
  add(list, 'Bread');
  add(list, 'Milk', { sectionName: 'Dairy' });
  add(list, 'Cheese', { sectionName: 'dairy' });
  expect(names(list)).toEqual(['Bread', 'Cheese', 'Milk']);
  expect(read(list)).toMatchObject({
    pendingCount: 3,
    sections: [{ name: 'Dairy', pendingCount: 2, listItemsCount: 2 }],
  });
});

test('What is typed into a shopping list stands with its like, once there is such a shelf', () => {
  const list = newList('ShoppingList');
  add(list, 'Butter');
  const { sectionId } = add(list, 'Milk', { sectionName: 'Dairy' });
  expect(add(list, '6 eggs').sectionId).toBe(sectionId);
  expect(add(list, 'Yogurt', { sectionName: null }).sectionId).toBe(null);
  expect(names(list)).toEqual(['Yogurt', 'Butter', '6 eggs', 'Milk']);
});

test('A list can be chosen as long as its folder is not archived', () => {
  const id = newList('TaskList');
  const find = (query: string) => ask('bob', 'Lists', { query, first: 25 }).lists.nodes.length;
  const archive = (archived: boolean) =>
    ask('ann', 'EditDiscussion', { input: { discussionId: folderId, discussionInput: { archived } } });
  expect(find(`id:${id}`)).toBe(1);
  archive(true);
  expect([find(`id:${id}`), find('list_type:TaskList')]).toEqual([0, 0]);
  archive(false);
  expect(find(`id:${id}`)).toBe(1);
});

test('A request that is sent twice makes one item', () => {
  const list = newList('CheckList');
  const input = { idempotencyKey: 'once' };
  expect(add(list, 'Keys', input).id).toBe(add(list, 'Keys', input).id);
  expect(names(list)).toEqual(['Keys']);
});

test('Of many items that are sent again, those are added that had not got through', () => {
  const list = newList('ShoppingList');
  const [salt, rice] = ['Salt', 'Rice'].map((name) => ({ name, idempotencyKey: name }));
  const addAll = (...itemsInput: object[]) =>
    ask('ann', 'CreateBulkTasks', { input: { listId: list, itemsInput } }).createBulkTasks.items.length;
  expect(addAll(salt!)).toBe(1);
  expect(addAll(salt!, rice!, { name: 'Salt' })).toBe(3);
  expect(names(list).sort()).toEqual(['Rice', 'Salt', 'Salt']);
  const oil = { name: 'Oil', idempotencyKey: 'Oil' };
  addAll(oil, oil);
  expect(names(list).filter((name: string) => name === 'Oil')).toHaveLength(1);
});

test('Many to-dos that are added to a long list keep their order, and look through the list once', () => {
  const list = newList('TaskList');
  const itemsInput = Array.from({ length: 200 }, (_, index) => ({ name: `${index}` }));
  const addAll = () => ask('ann', 'CreateBulkTasks', { input: { listId: list, itemsInput } });
  addAll();
  const looks = vi.spyOn(Table.prototype, 'where');
  addAll();
  const seen = looks.mock.results.reduce((sum, { value }) => sum + value.length, 0);
  looks.mockRestore();
  expect(seen).toBeLessThan(2000);
  expect(names(list)).toEqual(itemsInput.slice(0, 25).map(({ name }) => name));
});

test('A dragged item lands where it was dropped among the open items, whatever is hidden', () => {
  const list = newList('CheckList');
  const [e, , c, b] = ['E', 'D', 'C', 'B', 'A'].map((name) => add(list, name).id);
  edit(b, { status: 'complete' });
  edit(e, { sortOrder: 2, sectionId: null });
  expect(names(list)).toEqual(['A', 'C', 'E', 'D']);
  const { section } = ask('ann', 'CreateSection', { input: { listId: list, name: 'Later' } }).createSection;
  edit(c, { sortOrder: 0, sectionId: section.id });
  edit(e, { sortOrder: 1, sectionId: section.id });
  expect(names(list)).toEqual(['A', 'D', 'C', 'E']);
  expect(names(list, 'status:pending,complete')).toEqual(['A', 'B', 'D', 'C', 'E']);
});

test('A place among items that include done ones counts those too', () => {
  const list = newList('CheckList');
  const [c, , a] = ['C', 'B', 'A'].map((name) => add(list, name).id);
  edit(a, { status: 'complete' });
  const all = 'status:pending,complete';
  expect(names(list, all)).toEqual(['A', 'B', 'C']);
  edit(c, { sortOrder: 1, sectionId: null });
  expect(names(list, all)).toEqual(['A', 'C', 'B']);
});

test('A to-do follows the one above its new place, and each move raises the version', () => {
  const list = newList('TaskList');
  const todos = ['C', 'B', 'A'].map((name) => add(list, name));
  const key = Object.fromEntries(
    read(list).items.nodes.map(({ name, key }: Record<string, string>) => [name, key]),
  );
  const move = (name: string, after?: string) =>
    ask('bob', 'EditDiscussionCustomSortAndAlsoEditTaskPartial', {
      sortingInput: {
        order: [],
        version: 0,
        discussionId: folderId,
        listId: list,
        taskKey: key[name],
        insertAfterTaskKey: after && key[after],
      },
      editPartialInput: {
        id: todos.find((todo) => todo.name === name).id,
        taskType: 'Task',
        taskPartialInput: { sectionId: null },
      },
    }).editDiscussionCustomSort.discussionCustomSort.version;
  expect([move('A', 'C'), move('C')]).toEqual([1, 2]);
  expect(names(list, 'status:pending sort:custom')).toEqual(['C', 'B', 'A']);
  expect(read(list).discussionCustomSort.version).toBe(2);
});

test('Each person has an own order of all to-dos; new ones come on top', () => {
  const list = newList('TaskList');
  for (const name of ['C', 'B', 'A']) add(list, name);
  const all = (person: string) =>
    ask(person, 'AllTodos', { query: 'user_id: sort:custom status:pending -discussion_id:' }).todos.nodes;
  const order = (person: string) => all(person).map(({ name }: { name: string }) => name);
  const before = order('bob');
  const [first, , last] = all('bob');
  ask('bob', 'EditCustomSort', { input: { order: [], taskKey: first.key, insertAfterTaskKey: last.key } });
  expect(order('bob')).toEqual([before[1], before[2], before[0]]);
  expect(order('ann')).toEqual(before);
  add(list, 'New');
  expect(order('bob')).toEqual(['New', before[1], before[2], before[0]]);
});

test("To-dos of somebody who has gone stand with those that are nobody's", () => {
  const list = newList('TaskList');
  for (const name of ['Feed the cat', 'Sweep']) add(list, name);
  const items = home.store.table('items');
  const [cat, floor] = items.where('listId', list);
  items.update(cat!.id, { assigneeIds: ['stranger'] });
  items.update(floor!.id, { assigneeIds: ['stranger', 'bob'] });
  const of = (people: string) =>
    ask('ann', 'AllTodos', { query: `user_id:${people} status:pending` }).todos.nodes.map(
      ({ name }: { name: string }) => name,
    );
  expect([of('unassigned'), of('bob')]).toEqual([['Feed the cat'], ['Sweep']]);
});

test.each([
  { deleteTasks: false, left: ['Milk'] },
  { deleteTasks: true, left: [] },
])('Deleting a section (with its items: $deleteTasks)', ({ deleteTasks, left }) => {
  const list = newList('ShoppingList');
  const { sectionId } = add(list, 'Milk', { sectionName: 'Dairy' });
  ask('bob', 'DestroySection', { input: { id: sectionId, deleteTasks } });
  expect(read(list).sections).toEqual([]);
  expect(names(list)).toEqual(left);
});

test('All items are finished, or the finished ones deleted, at once', () => {
  const list = newList('CheckList');
  const [one] = ['One', 'Two'].map((name) => add(list, name));
  edit(one.id, { status: 'complete' });
  ask('bob', 'EditListBulkStatus', { input: { listId: list, status: 'complete', delete: true } });
  expect(names(list, '')).toEqual(['Two']);
  ask('bob', 'EditListBulkStatus', { input: { listId: list, status: 'complete' } });
  expect(read(list)).toMatchObject({ pendingCount: 0, completedCount: 1 });
});

test('A list takes its items along to another folder, out of reach of who is not in it', () => {
  const list = newList('ExpenseList');
  const row = { listId: list, input: { name: 'Cake', amount: 12.5, sortOrder: 1 } };
  ask('bob', 'UpsertListItem', { input: row });
  const own = ask('ann', 'CreateDiscussion', { input: { name: '🎁 Secret' } }).createDiscussion.discussion.id;
  const metadata = JSON.stringify({ budget_total: 50 });
  ask('ann', 'EditList', { input: { listId: list, input: { discussionId: own, name: 'Gifts', metadata } } });
  expect(ask('ann', 'List', { listId: list }).list).toMatchObject({ expenseTotal: 12.5, budgetTotal: 50 });
  expect(() => read(list)).toThrow('access');
  expect(ask('bob', 'Search', { term: 'cake' }).search).toEqual([]);
  expect(ask('ann', 'Search', { term: 'cak' }).search).toMatchObject([
    { highlights: '{"name":"<em>Cake</em>"}' },
  ]);
});

test('The catalogue offers items by what is typed, blanks and colons included', () => {
  const found = (text: string) =>
    ask('ann', 'ShoppingListItems', { query: `search:${text}`, first: 3 }).shoppingListItems.nodes;
  expect(found('whole mi')).toMatchObject([{ name: 'whole milk', category: { name: 'Dairy' } }]);
  expect(found('mil')[0]).toMatchObject({ name: 'milk' });
  expect(found('icecr')).toMatchObject([{ name: 'ice cream' }]);
  expect(found('sort:x')).toEqual([]);
});

test.each([
  ['Milk', 'Dairy'],
  ['2l organic milk', 'Dairy'],
  ['6 eggs (large)', 'Dairy'],
  ['Tomato', 'Produce'],
  ['frozen spinach', 'Frozen'],
  ['Bin-bags', 'Household'],
  ['Nappies for Leo', 'Baby'],
  ['Screwdriver', 'Other'],
])('"%s" stands under %s', (name, shelf) => {
  expect(categoryOf(name)).toBe(shelf);
});
