import { beforeEach, expect, test } from 'vitest';
import { type Household, household } from '../../household.ts';

let home: Household;
let folderId: string;

const ask: Household['ask'] = (...request) => home.ask(...request);
const newList = (type: string) =>
  ask('ann', 'CreateList', { input: { discussionId: folderId, input: { type, name: type } } }).createList.list
    .id;
const add = (listId: string, name: string, more: object = {}) =>
  ask('ann', 'CreateTask', { input: { taskInput: { listId, name, emoji: ' ', status: 'pending', ...more } } })
    .createTask.task;
const names = (listId: string, query = 'status:pending', first = 25) =>
  ask('bob', 'List', { listId, query, first }).list.items.nodes.map(({ name }: { name: string }) => name);

beforeEach(() => {
  home = household('2026-03-05T15:00:00Z');
  folderId = ask('ann', 'CreateDiscussion', { input: { name: '🏡 Home', userIds: ['ann', 'bob'] } })
    .createDiscussion.discussion.id;
});

test('A new item comes first and remembers its section', () => {
  const list = newList('ShoppingList');
  add(list, 'Bread');
  add(list, 'Milk', { sectionName: 'Dairy' });
  add(list, 'Cheese', { sectionName: 'dairy' });
  expect(names(list)).toEqual(['Bread', 'Cheese', 'Milk']);
  const { sections, pendingCount } = ask('bob', 'ListSections', { listId: list }).list;
  expect(sections).toMatchObject([{ name: 'Dairy', pendingCount: 2, listItemsCount: 2 }]);
  expect(pendingCount).toBe(3);
});
