import type { ApolloCache } from '@apollo/client';
import type { ListItemRecord } from '@/features/tools/listRecord';
import {
  type AuthenticatedUserInfoFragment,
  type ListTypeEnum,
  TaskStatus,
} from '@/graphql/operations.generated';
import { changeOpenList } from '../data/openList';

/** Begins the keys of rows that the server doesn't know yet. */
const PREFIX = 'keep-item-position-t-';

export const isNewRow = ({ key }: Pick<ListItemRecord, 'key'>): boolean => key.startsWith(PREFIX);

interface NewItem {
  idempotencyKey: string;
  listId: string;
  name: string;
  sectionName?: string | null | undefined;
  users: readonly Pick<
    AuthenticatedUserInfoFragment,
    'id' | 'firstName' | 'lastName' | 'avatarUrl' | 'uuid'
  >[];
  discussion: ListItemRecord['discussion'];
}

/** Shows an item at the top of the open list until the list is read anew. */
export function showNewRow(cache: ApolloCache, listType: ListTypeEnum, item: NewItem): void {
  const { idempotencyKey, listId, name, sectionName, users, discussion } = item;
  changeOpenList(cache, listId, (list) => {
    const section = list.sections?.find((other) => other.name === sectionName && other.pendingCount);
    const row = {
      __typename: 'ListItem',
      id: `${listId}-${idempotencyKey}`,
      key: `${PREFIX}${idempotencyKey}`,
      type: 'task',
      name,
      listId,
      discussion,
      users: users.map(({ id, firstName, lastName, avatarUrl, uuid }) => ({
        __typename: 'User',
        id,
        firstName,
        lastName,
        avatarUrl,
        uuid,
        addedAt: null,
      })),
      status: TaskStatus.pending,
      sectionId: section?.id ?? null,
      list: { __typename: listType, id: listId, name: list.name ?? null },
      emoji: null,
      description: null,
      numberOf: null,
      measurement: null,
      originalOccurringOn: null,
      occurringOn: null,
      startDate: null,
    };
    return { ...list, items: { ...list.items, nodes: [row, ...(list.items?.nodes ?? [])] } };
  });
}
