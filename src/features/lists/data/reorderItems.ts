import { useDiscussionByExternalChatId } from '@/features/folders/data/folderLookups';
import type { ListItemRecord, ListRecord } from '@/features/tools/listRecord';
import { taskTypeOf } from '@/features/tools/ticks/ticks';
import {
  type SectionDataFragment,
  useEditDiscussionCustomSortAndAlsoEditTaskPartialMutation,
  useEditTaskPartialMutation,
} from '@/graphql/operations.generated';
import { changeOpenList } from './openList';

type ItemRecord = Pick<ListItemRecord, 'id' | 'key' | 'sectionId' | 'status'>;
type SectionId = string | null | undefined;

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
  reorderedListItems: readonly ListItemRecord[];
}

/** The list as it is once an item has moved, perhaps to another section. */
function withMove(list: ListRecord, { item, sectionId, reorderedListItems }: Move): ListRecord {
  const isTodoList = list.type === 'TaskList';
  const moved = moveToSection(reorderedListItems, list.sections ?? [], item.id, sectionId, isTodoList);
  const nodes = moved?.items ?? [...reorderedListItems];
  return { ...list, sections: moved?.sections ?? list.sections, items: { ...list.items, nodes } };
}

interface CustomSortMove {
  sortedItem: ListItemRecord;
  /** The nearest item above its new place, in whichever section. */
  sortedAfterItem?: ListItemRecord | undefined;
  version?: number | null | undefined;
  sectionId?: SectionId;
  listId: string;
  reorderedListItems: readonly ListItemRecord[];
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
      listId,
      reorderedListItems,
    }: CustomSortMove) {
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
      const move = { item: sortedItem, sectionId, reorderedListItems };
      return edit({
        variables: { sortingInput, editPartialInput },
        optimisticResponse: { editTaskPartial: null, editDiscussionCustomSort: null },
        update: (cache) => changeOpenList(cache, listId, (list) => withMove(list, move)),
      });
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
    reorderedListItems: readonly ListItemRecord[],
  ) => {
    const input = { id: item.id, taskType: taskTypeOf(item), taskPartialInput: { sortOrder, sectionId } };
    const move = { item, sectionId, reorderedListItems };
    return edit({
      variables: { input },
      optimisticResponse: { editTaskPartial: null },
      update: (cache) => changeOpenList(cache, listId, (list) => withMove(list, move)),
    });
  };
}
