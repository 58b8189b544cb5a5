import { reactiveApolloClient } from '@/core/state/reactiveVariables';
import type { ListItemRecord, ListRecord } from '@/features/lists/data/listRecord';
import { openListVariables } from '@/features/lists/data/openList';
import {
  type AuthenticatedUserInfoFragment,
  ListDocument,
  type ListQuery,
  type ListTypeEnum,
  TaskStatus,
} from '@/graphql/operations.generated';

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

function changeRows(
  listId: string,
  change: (rows: readonly ListItemRecord[], list: ListRecord) => ListItemRecord[],
): void {
  const client = reactiveApolloClient();
  const query = { query: ListDocument, variables: openListVariables(listId) };
  const list = client?.readQuery(query)?.list as ListRecord | null | undefined;
  if (!client || !list?.items?.nodes) return;
  const items = { ...list.items, nodes: change(list.items.nodes, list) };
  client.writeQuery({ ...query, data: { list: { ...list, items } } as ListQuery });
}

/** Shows an item at the top of the open list until the list is read anew. */
export function showNewRow(listType: ListTypeEnum, item: NewItem): void {
  const { idempotencyKey, listId, name, sectionName, users, discussion } = item;
  changeRows(listId, (rows, list) => {
    const section = list.sections?.find((other) => other.name === sectionName && other.pendingCount);
    const row = {
      __typename: 'ListItem',
      id: `${listId}-${idempotencyKey}`,
      key: `${PREFIX}${idempotencyKey}`,
      type: 'task',
      ...{ name, listId, discussion },
      users: users.map(({ id, firstName, lastName, avatarUrl, uuid }) => ({
        ...{ __typename: 'User', id, firstName, lastName, avatarUrl, uuid, addedAt: null },
      })),
      status: TaskStatus.pending,
      sectionId: section?.id ?? null,
      list: { __typename: listType, id: listId, name: list.name ?? null },
      ...{ emoji: null, description: null, numberOf: null, measurement: null },
      ...{ originalOccurringOn: null, occurringOn: null, startDate: null },
    };
    return [row, ...rows];
  });
}

export const removeNewRow = (listId: string, idempotencyKey: string): void =>
  changeRows(listId, (rows) => rows.filter(({ key }) => key !== PREFIX + idempotencyKey));
