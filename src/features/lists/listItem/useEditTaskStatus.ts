import type { ApolloCache } from '@apollo/client';
import { reactiveApolloClient } from '@/core/state/reactiveVariables';
import type { ListItemRecord } from '@/features/tools/listRecord';
import { EditTaskPartialDocument, type ListTypeEnum, TaskStatus } from '@/graphql/operations.generated';
import { taskTypeOf } from '../data/reorderItems';
import { getListSettings } from '../listActions/listSettings';

type TickedItem = Pick<ListItemRecord, 'id' | 'key' | 'type' | 'status'>;

export type StatusChange = [
  /** As it was before. */
  item: TickedItem,
  listId: string,
  /** Drops the row. */
  evict?: boolean,
  /** Name one occurrence of a repeating to-do. */
  instanceOccurringOn?: string | null,
  instanceStartDate?: string | null,
];

export const otherStatus = (status: TaskStatus | null | undefined): TaskStatus =>
  status === TaskStatus.pending ? TaskStatus.complete : TaskStatus.pending;

interface Tick {
  key: string | undefined;
  /** When all ticks of the item before this one have an answer, or won't get any. */
  begin: Promise<unknown> | undefined;
  end: Promise<unknown>;
}

const latestTicks = new Map<string, Tick>();

/** Ticks an item, or opens it again: once for each key, however often it is tried, and after what was tapped before. */
export function editTaskStatus(listType: ListTypeEnum, change: StatusChange, key?: string) {
  const [{ id }] = change;
  const last = latestTicks.get(id);
  const isTriedAgain = key !== undefined && key === last?.key;
  const begin = isTriedAgain ? last?.begin : last?.end;
  const answer = Promise.resolve(begin).then(() => sendStatus(listType, change, key));
  latestTicks.set(id, { key, begin, end: Promise.allSettled([answer, last?.end]) });
  return answer;
}

function sendStatus(
  listType: ListTypeEnum,
  [item, listId, evict = false, instanceOccurringOn, instanceStartDate]: StatusChange,
  idempotencyKey: string | undefined,
) {
  const { showCheckedItems } = getListSettings(listId);
  const status = otherStatus(item.status);
  const isLeaving = evict || (status === TaskStatus.complete && !showCheckedItems);
  const taskPartialInput = { status, instanceOccurringOn, instanceStartDate };
  return reactiveApolloClient()!.mutate({
    mutation: EditTaskPartialDocument,
    variables: { input: { id: item.id, taskType: taskTypeOf(item), taskPartialInput } },
    context: { idempotencyKey },
    update(cache) {
      const id = cache.identify({ __typename: 'ListItem', id: item.id, key: item.key });
      if (isLeaving) cache.evict({ id });
      else showStatus(cache, id, status, cache.identify({ __typename: listType, id: listId }));
      cache.gc();
    },
  });
}

export const useEditTaskStatus =
  (listType: ListTypeEnum) =>
  (...change: StatusChange) =>
    editTaskStatus(listType, change);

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
