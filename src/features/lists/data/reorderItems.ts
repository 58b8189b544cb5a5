import { DEFAULT_LIST_SETTINGS } from '@/core/config/constants';
import { emitEvent } from '@/core/state/eventBus';
import { reactiveApolloClient } from '@/core/state/reactiveVariables';
import { getSettingsValue } from '@/core/state/settings';
import { useDiscussionByExternalChatId } from '@/features/folders/data/folderLookups';
import {
  ListDocument,
  type ListQuery,
  type SectionDataFragment,
  TaskTypeEnum,
  useEditDiscussionCustomSortAndAlsoEditTaskPartialMutation,
  useEditTaskPartialMutation,
} from '@/graphql/operations.generated';
import { groupListItemsBySection } from './grouping';
import type { ListItemRecord, ListRecord } from './listRecord';
import { changeOpenList, openListVariables } from './openList';

type ItemRecord = Pick<ListItemRecord, 'id' | 'key' | 'sectionId' | 'status'>;
type SectionId = string | null | undefined;

/** The occurrences of a repeating to-do are edited as their schedule. */
export const taskTypeOf = ({ type }: Pick<ListItemRecord, 'type'>): TaskTypeEnum =>
  type === 'in-memory-task' ? TaskTypeEnum.TaskSchedule : TaskTypeEnum.Task;

/**
 * The items and sections after an item has moved to another section; nothing when it stays in its own. All
 * occurrences of a repeating to-do share their id and move together.
 */
export function moveToSection<Item extends ItemRecord>(
  reordered: readonly Item[],
  sections: readonly SectionDataFragment[],
  itemId: string,
  target: SectionId,
  isTodoList = false,
): { items: Item[]; sections: SectionDataFragment[] } | undefined {
  const item = reordered.find(({ id }) => id === itemId);
  const isKnown = (id: SectionId) => sections.some((section) => section.id === id);
  const from = isKnown(item?.sectionId) ? item?.sectionId : null;
  if (!item || from === (target ?? null)) return undefined;
  const count = item.status === 'complete' ? 'completedCount' : 'pendingCount';
  // The counts of a to-do list move only between two sections.
  const isCounted = !isTodoList || (from !== null && isKnown(target));
  const change = (id: string) => (isCounted ? Number(id === target) - Number(id === from) : 0);
  return {
    items: reordered.map((other) => (other.id === itemId ? { ...other, sectionId: target ?? null } : other)),
    sections: sections.map((section) => ({
      ...section,
      [count]: Math.max((section[count] ?? 0) + change(section.id), 0),
    })),
  };
}

interface Move {
  item: ListItemRecord;
  sectionId: SectionId;
  listId: string;
  /** Of the drag list that shows the items. */
  listKey: string;
  reorderedListItems: readonly ListItemRecord[];
}

/** Shows an item in its new section before the server answers. */
function showMove({ item, sectionId, listId, listKey, reorderedListItems }: Move): void {
  const client = reactiveApolloClient();
  const variables = openListVariables(listId);
  const list = client?.readQuery({ query: ListDocument, variables })?.list as ListRecord | null | undefined;
  if (!client || !list) return;
  const moved = moveToSection(
    reorderedListItems,
    list.sections ?? [],
    item.id,
    sectionId,
    list.type === 'TaskList',
  );
  if (!moved) return;
  const { showCheckedItems } = getSettingsValue('lists')[listId] ?? DEFAULT_LIST_SETTINGS;
  const omitEmptySections = list.type === 'ShoppingList';
  const data = groupListItemsBySection(moved.items, moved.sections, showCheckedItems, omitEmptySections);
  emitEvent('forceUpdateDraggableFlatListPositions', { data, listKey });
  const changed = { ...list, sections: moved.sections, items: { ...list.items, nodes: moved.items } };
  client.writeQuery({ query: ListDocument, variables, data: { list: changed } as ListQuery });
}

interface CustomSortMove {
  sortedItem: ListItemRecord;
  /** The nearest item above its new place, in whichever section. */
  sortedAfterItem?: ListItemRecord | undefined;
  version?: number | null | undefined;
  sectionId?: SectionId;
  listId: string;
  reorderedListItems: readonly ListItemRecord[];
  listKey: string;
}

/** For to-do lists: the server keeps one order for each. */
export function useEditListCustomSortOrder() {
  const { discussion } = useDiscussionByExternalChatId();
  const [edit] = useEditDiscussionCustomSortAndAlsoEditTaskPartialMutation();
  return {
    handleEditListCustomSortOrder({
      sortedItem,
      sortedAfterItem,
      version,
      sectionId,
      ...list
    }: CustomSortMove) {
      const { listId } = list;
      showMove({ ...list, item: sortedItem, sectionId });
      const sortingInput = {
        order: [],
        version: version ?? 0,
        discussionId: discussion?.id ?? sortedItem.discussion?.id ?? '',
        listId,
        taskKey: sortedItem.key,
        insertAfterTaskKey: sortedAfterItem?.key,
      };
      const editPartialInput = {
        id: sortedItem.id,
        taskType: taskTypeOf(sortedItem),
        taskPartialInput: { sectionId: sectionId ?? null },
      };
      return changeOpenList(listId, () => edit({ variables: { sortingInput, editPartialInput } }));
    },
  };
}

/** For checklists and shopping lists: the item's new index inside its section. */
export function useEditTaskSortOrder() {
  const [edit] = useEditTaskPartialMutation();
  return (
    item: ListItemRecord,
    sortOrder: number,
    sectionId: string | null,
    listId: string,
    listKey: string,
    reorderedListItems: readonly ListItemRecord[],
  ) => {
    showMove({ item, sectionId, listId, listKey, reorderedListItems });
    const input = { id: item.id, taskType: taskTypeOf(item), taskPartialInput: { sortOrder, sectionId } };
    return changeOpenList(listId, () => edit({ variables: { input } }));
  };
}
