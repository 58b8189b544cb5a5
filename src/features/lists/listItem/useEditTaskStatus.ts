import type { ApolloCache } from '@apollo/client';
import type { ListItemRecord } from '@/features/tools/listRecord';
import { type ListTypeEnum, TaskStatus, useEditTaskPartialMutation } from '@/graphql/operations.generated';
import { taskTypeOf } from '../data/reorderItems';
import { getListSettings } from '../listActions/listSettings';

type TickedItem = Pick<ListItemRecord, 'id' | 'key' | 'type' | 'status'>;

/** Ticks an item, or opens it again. */
export function useEditTaskStatus(listType: ListTypeEnum) {
  const [editTask] = useEditTaskPartialMutation();

  /** `evict` drops the row; the dates name one occurrence of a repeating to-do. */
  return function handleEditTaskStatus(
    item: TickedItem,
    listId: string,
    evict = false,
    instanceOccurringOn?: string | null,
    instanceStartDate?: string | null,
  ) {
    const { showCheckedItems } = getListSettings(listId);
    const status = item.status === TaskStatus.pending ? TaskStatus.complete : TaskStatus.pending;
    const isLeaving = evict || (status === TaskStatus.complete && !showCheckedItems);
    const taskPartialInput = { status, instanceOccurringOn, instanceStartDate };
    return editTask({
      variables: { input: { id: item.id, taskType: taskTypeOf(item), taskPartialInput } },
      update(cache) {
        const id = cache.identify({ __typename: 'ListItem', id: item.id, key: item.key });
        if (isLeaving) cache.evict({ id });
        else showStatus(cache, id, status, cache.identify({ __typename: listType, id: listId }));
        cache.gc();
      },
    });
  };
}

function showStatus(
  cache: ApolloCache,
  itemId: string | undefined,
  status: TaskStatus,
  listId: string | undefined,
): void {
  const change = status === TaskStatus.complete ? 1 : -1;
  cache.modify({ id: itemId, fields: { status: () => status } });
  cache.modify({
    id: listId,
    fields: { completedCount: (count: number | null) => Math.max((count ?? 0) + change, 0) },
  });
}
