import { ifOpen, openList } from '../../access.ts';
import type { Context } from '../../context.ts';
import { page } from '../../graphql/connection.ts';
import { Filter } from '../../graphql/filter.ts';
import type { ListRecord, SectionRecord } from '../../records.ts';
import { changeOnce, once } from '../../tries.ts';
import type { Resolvers, TaskStatus } from '../../types.generated.ts';
import { toSort } from '../folders/discussion.ts';
import { saveTasks } from '../tasks/retries.ts';
import { listFields } from '../tools/fields.ts';
import { editFolderSort, editOwnSort } from './customSort.ts';
import { createList, destroyList, editAllItems, editList, findLists } from './lists.ts';
import { dueOf, keyOf, listRows, recordOf, rowsOf, sectionsOf, statusOf, toListItem } from './rows.ts';
import { createSection, destroySection, editSection, findSection } from './sections.ts';
import { categories, searchCatalogue } from './shoppingCatalogue.ts';
import { rememberShown } from './shownItems.ts';

interface ItemArguments {
  first?: number | null;
  last?: number | null;
  before?: string | null;
  after?: string | null;
  query?: string | null;
}

const findList = (context: Context, id: string) => ifOpen(context, context.store.table('lists').get(id));
const count = (context: Context, list: ListRecord, status: TaskStatus) =>
  rowsOf(context, list).filter((row) => statusOf(row) === status).length;

const tickable = {
  ...listFields,
  pendingCount: (list: ListRecord, _: object, context: Context) => count(context, list, 'pending'),
  completedCount: (list: ListRecord, _: object, context: Context) => count(context, list, 'complete'),
  sections: ({ id }: ListRecord, _: object, { store }: Context) => sectionsOf(store, id),
  items: (list: ListRecord, args: ItemArguments, context: Context) => {
    const filter = new Filter(args.query);
    const statuses = filter.list('status');
    if (statuses) rememberShown(context, list.id, statuses);
    const { nodes, ...rest } = page(listRows(context, list, filter), args, keyOf);
    return { ...rest, nodes: nodes.map((row) => toListItem(context, row)) };
  },
};

const countIn = (context: Context, { id, listId }: SectionRecord, status?: TaskStatus) =>
  rowsOf(context, openList(context, listId)).filter(
    (row) => recordOf(row).sectionId === id && (!status || statusOf(row) === status),
  ).length;

export const lists = {
  Query: {
    list: (_, { listId }, context) => openList(context, listId),
    lists: (_, args, context) => page(findLists(context, new Filter(args.query)), args, ({ id }) => id),
    shoppingListItems: (_, args) =>
      page(searchCatalogue(new Filter(args.query).search), args, ({ id }) => id),
    shoppingListCategories: () => categories,
  },
  Mutation: {
    createList: (_, { input: { input, ...request } }, context) => ({
      list: once(
        context,
        { ...input, ...request },
        {
          make(_, { type, ...given }) {
            if (!type) throw new Error('Say what kind of list it should be.');
            return createList(context, request.discussionId, type, given);
          },
          find: findList,
          change: (_, { id }, given) => editList(context, { listId: id, input: given }),
        },
      ),
    }),
    editList: (_, { input: { listId, input, preferenceInput: preference } }, context) => ({
      list: changeOnce(context, { ...input, preference }, findList, (since, { preference, ...changes }) =>
        editList(since, { listId, input: changes, preferenceInput: preference }),
      ),
    }),
    editListBulkStatus: (_, { input }, context) => ({ list: editAllItems(context, input) }),
    destroyList: (_, { input: { listId } }, context) => {
      destroyList(context, listId);
      return { listId };
    },
    createSection: (_, { input }, context) => ({
      section: once(context, input, {
        make: createSection,
        find: findSection,
        change: (_, { id }, { name }) => editSection(context, { id, name }),
      }),
    }),
    editSection: (_, { input }, context) => ({ section: editSection(context, input) }),
    destroySection: (_, { input: { id, deleteTasks } }, context) => {
      destroySection(context, id, deleteTasks ?? false);
      return { sectionId: id };
    },
    createBulkTasks: (_, { input: { listId, itemsInput } }, context) => ({
      items: saveTasks(context, listId, itemsInput).flatMap((item) =>
        item ? toListItem(context, { item }) : [],
      ),
    }),
    editCustomSort: (_, { input }, context) => ({
      customSort: toSort(context, context.viewer.id, editOwnSort(context, input)),
    }),
    editDiscussionCustomSort: (_, { input }, context) => {
      const { id, todoSort } = editFolderSort(context, input);
      return { discussionCustomSort: toSort(context, id, todoSort) };
    },
  },
  CheckList: tickable,
  ShoppingList: tickable,
  TaskList: {
    ...tickable,
    unscheduledCount: (list, _, context) =>
      rowsOf(context, list).filter((row) => statusOf(row) === 'pending' && !dueOf(context, row)).length,
    discussionCustomSort: ({ folderId }, _, context) => {
      const folder = context.store.table('folders').get(folderId);
      return folder && toSort(context, folder.id, folder.todoSort);
    },
  },
  Section: {
    pendingCount: (section, _, context) => countIn(context, section, 'pending'),
    completedCount: (section, _, context) => countIn(context, section, 'complete'),
    listItemsCount: (section, _, context) => countIn(context, section),
  },
} satisfies Resolvers;
