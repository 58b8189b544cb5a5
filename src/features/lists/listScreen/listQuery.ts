import type { ListSettings } from '@/core/state/settingsDefaults';
import type { ListRecord } from '@/features/tools/listRecord';
import type { ListTypeEnum } from '@/graphql/operations.generated';
import { groupListItemsByDueDate, groupListItemsBySection } from '../data/grouping';

/** Which items of a list its screen asks for. */
export function listQueryText(
  listType: ListTypeEnum,
  { showCheckedItems, sortType }: Pick<ListSettings, 'showCheckedItems' | 'sortType'>,
): string {
  const statuses = showCheckedItems ? 'status:pending,complete' : 'status:pending';
  return listType === 'TaskList' ? `${statuses} sort:${sortType}` : statuses;
}

/** A list as its screen shows it: items and the headers of sections. */
export function listEntries(
  listType: ListTypeEnum,
  { showCheckedItems, sortType }: Pick<ListSettings, 'showCheckedItems' | 'sortType'>,
  list: ListRecord,
) {
  const items = list.items?.nodes ?? [];
  if (listType === 'TaskList' && sortType === 'due_date')
    return groupListItemsByDueDate(items, list.unscheduledCount ?? 0);
  return groupListItemsBySection(items, list.sections, showCheckedItems, listType === 'ShoppingList');
}

export type ListEntry = ReturnType<typeof listEntries>[number];
