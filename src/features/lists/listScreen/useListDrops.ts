import type { useSavedOrder } from '@/design/dragLists/useSavedOrder';
import type { ListRecord } from '@/features/tools/listRecord';
import { unsentTick } from '@/features/tools/ticks/ticks';
import { type ListTypeEnum, TaskStatus } from '@/graphql/operations.generated';
import { readItemDrop, readSectionDrop } from '../data/dropRules';
import { isSectionEntry } from '../data/grouping';
import { useEditListCustomSortOrder, useEditTaskSortOrder } from '../data/reorderItems';
import { getListSettings } from '../listActions/listSettings';
import { isNewRow } from '../quickAdd/newRow';
import { useEditListSection } from '../sections/useEditListSection';
import type { ListEntry } from './listQuery';

interface ListDropsOptions {
  list: ListRecord | undefined;
  entries: readonly ListEntry[];
  listId: string;
  listType: ListTypeEnum;
  savedOrder: ReturnType<typeof useSavedOrder>;
  /** Hears into which section an item was dropped. */
  onDropInto: (sectionId: string | null) => void;
}

/** What dragging a row changes. */
export function useListDrops(options: ListDropsOptions) {
  const { list, entries, listId, listType, savedOrder, onDropInto } = options;
  const editSection = useEditListSection();
  const editSortOrder = useEditTaskSortOrder();
  const { handleEditListCustomSortOrder } = useEditListCustomSortOrder();

  return (positions: Readonly<Record<string, number>>, key: string): void => {
    const dropped = entries.find((entry) => entry.key === key);
    if (!dropped) return;
    if (isSectionEntry(dropped)) {
      const before = list?.sections ?? [];
      const sections = readSectionDrop(entries, positions, before);
      // Among the items of the section above it, a header would take them over.
      if (sections.every(({ id }, index) => id === before[index]?.id)) {
        savedOrder.show();
        return;
      }
      const section = sections.find(({ id }) => id === dropped.section.id);
      if (section) editSection(section, listId, sections).catch(savedOrder.takeBack);
      return;
    }
    const { showCheckedItems } = getListSettings(listId);
    // What was typed or ticked a moment ago may still stand here.
    const drop = readItemDrop(entries, positions, key, (item) => {
      const { status } = unsentTick(item.key)?.input.taskPartialInput ?? item;
      return !isNewRow(item) && (showCheckedItems || status === TaskStatus.pending);
    });
    const { sectionId, indexInSection, itemAbove, reorderedItems } = drop;
    onDropInto(sectionId);
    const move =
      listType === 'TaskList'
        ? handleEditListCustomSortOrder({
            sortedItem: dropped,
            sortedAfterItem: itemAbove,
            sectionId,
            listId,
            version: list?.discussionCustomSort?.version,
            reorderedListItems: reorderedItems,
          })
        : editSortOrder(dropped, indexInSection, sectionId, listId, reorderedItems);
    move.catch(savedOrder.takeBack);
  };
}
