import type { Letter } from '@/core/data/unsent/letters';
import type { ListItemRecord, ListRecord } from '@/features/tools/listRecord';
import { type ListTypeEnum, TaskStatus } from '@/graphql/operations.generated';

export interface NewItem {
  listId: string;
  listType: ListTypeEnum;
  listName?: string | null | undefined;
  name: string;
  sectionName?: string | null | undefined;
  discussionId: string | undefined;
  startDate?: string | undefined;
  endDate?: string | undefined;
  occurringOn?: string | undefined;
  /** The folder as its rows show it; none when the item was typed elsewhere. */
  discussion: ListItemRecord['discussion'];
  users: ListItemRecord['users'];
}

/** Begins the keys of rows that the server doesn't know yet. */
const PREFIX = 'keep-item-position-t-';

export const newKeyOf = (id: string) => `${PREFIX}${id}`;

export const isNewRow = ({ key }: Pick<ListItemRecord, 'key'>): boolean => key.startsWith(PREFIX);

type Typed = Pick<Letter<NewItem>, 'id' | 'input'>;

function rowOf({ id, input }: Typed, { name: listName, sections }: ListRecord) {
  const { listId, listType, name, sectionName, users, discussion } = input;
  const section = sections?.find((other) => other.name === sectionName && other.pendingCount);
  return {
    __typename: 'ListItem',
    id: `${listId}-${id}`,
    key: newKeyOf(id),
    type: 'task',
    name,
    listId,
    discussion,
    users: users?.map((user) => ({ __typename: 'User', ...user })),
    status: TaskStatus.pending,
    sectionId: section?.id ?? null,
    list: { __typename: listType, id: listId, name: listName ?? null },
    emoji: null,
    description: null,
    numberOf: null,
    measurement: null,
    originalOccurringOn: null,
    occurringOn: null,
    startDate: null,
  };
}

/** A list with what was just typed into it at the top, the latest first. */
export function withNewRows(list: ListRecord, typed: readonly Typed[]): ListRecord {
  const nodes = list.items?.nodes ?? [];
  const rows = typed
    .filter(({ input }) => input.listId === list.id && input.discussion)
    .map((item) => rowOf(item, list))
    .filter(({ key }) => !nodes.some((node) => node.key === key));
  return { ...list, items: { ...list.items, nodes: [...rows.reverse(), ...nodes] } };
}
