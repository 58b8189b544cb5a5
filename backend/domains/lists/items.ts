import { randomUUID } from 'node:crypto';
import type { Context } from '../../context.ts';
import type { Item, ListRecord, UsedName } from '../../records.ts';
import { firstPlace, renumber } from '../../storage/ordering.ts';
import type { Store } from '../../storage/store.ts';
import { inListOrder, type Row, recordOf, rowsOf, statusOf } from './rows.ts';
import { isShown } from './shownItems.ts';

const nameKinds: Partial<Record<ListRecord['kind'], UsedName['kind']>> = {
  TaskList: 'todo',
  CheckList: 'checklist',
  ShoppingList: 'shopping',
};

/** The place before all rows of a list. */
export const topOf = (store: Store, listId: string): number =>
  firstPlace([
    ...store.table('items').where('listId', listId),
    ...store.table('schedules').where('listId', listId),
  ]);

/** Makes new items, which stand in the given order before all others of the list. */
export function addItems(
  context: Context,
  list: ListRecord,
  wanted: (Partial<Item> & Pick<Item, 'name'>)[],
): Item[] {
  const { store, viewer } = context;
  const first = topOf(store, list.id) - wanted.length + 1;
  return wanted.map((fields, index) => {
    const item = store.table('items').put({
      id: randomUUID(),
      listId: list.id,
      folderId: list.folderId,
      sectionId: null,
      sortOrder: first + index,
      emoji: null,
      status: 'pending',
      completedAt: null,
      description: null,
      location: null,
      assigneeIds: [],
      occurringOn: null,
      startDate: null,
      endDate: null,
      minutesBefore: [],
      notifyType: null,
      numberOf: null,
      measurement: null,
      amount: null,
      scheduleId: null,
      standsFor: null,
      meal: null,
      recipe: null,
      createdAt: context.now().toISOString(),
      createdById: viewer.id,
      ...fields,
    });
    const kind = nameKinds[list.kind];
    if (kind) rememberName(store, item, kind);
    return item;
  });
}

export function deleteItem(store: Store, { id, recipe }: Item): void {
  const items = store.table('items');
  items.delete(id);
  if (!recipe) return;
  for (const { id: mealId, meal } of items.all())
    if (meal?.recipeId === id) items.update(mealId, { meal: { ...meal, recipeId: null } });
}

/** Keeps the names given in a folder, which are offered again while somebody types. */
export function rememberName(
  store: Store,
  { folderId, name, sectionId }: Pick<Item, 'folderId' | 'name' | 'sectionId'>,
  kind: UsedName['kind'],
): void {
  const text = name.trim();
  if (!text) return;
  const names = store.table('usedNames');
  const id = `${folderId} ${kind} ${text.toLocaleLowerCase()}`;
  const sectionName = store.table('sections').get(sectionId)?.name ?? null;
  names.put({ id, folderId, kind, name: text, sectionName, count: (names.get(id)?.count ?? 0) + 1 });
}

/** Puts a row at an index among those rows of its section that the viewer sees. */
export function placeInSection(context: Context, list: ListRecord, id: string, index: number): void {
  const rows = inListOrder(context.store, list.id, rowsOf(context, list));
  const moved = rows.find((row) => recordOf(row).id === id);
  if (!moved) return;
  const rest = rows.filter((row) => row !== moved);
  const isNeighbour = (row: Row) =>
    recordOf(row).sectionId === recordOf(moved).sectionId && isShown(context, list.id, statusOf(row));
  const neighbours = rest.filter(isNeighbour);
  const next = neighbours[index];
  const last = neighbours.at(-1);
  const place = next ? rest.indexOf(next) : last ? rest.indexOf(last) + 1 : rest.length;
  saveOrder(context.store, rest.toSpliced(place, 0, moved));
}

export function saveOrder(store: Store, rows: Row[]): void {
  renumber([...new Set(rows.map(recordOf))], ({ id }, sortOrder) => {
    const kind = store.table('items').get(id) ? 'items' : 'schedules';
    (store.table(kind) as { update: (id: string, change: object) => void }).update(id, { sortOrder });
  });
}
