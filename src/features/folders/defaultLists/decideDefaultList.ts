import type { DefaultListKind } from '@/core/navigation/routes';
import type { DefaultList } from '@/core/state/settingsDefaults';

/** What somebody asks for who adds an item from outside a list. */
export interface AddItemParams {
  listId?: string | undefined;
  externalChatId?: string | undefined;
  /** The people that an event or a to-do is for. */
  userIds?: readonly string[] | undefined;
  date?: string | undefined;
  [passedOn: string]: unknown;
}

export interface Candidate {
  id: string;
  discussion?: { externalChatId: string | null } | null | undefined;
}

interface Question {
  kind: DefaultListKind;
  /** All lists of the kind that the user has. */
  lists: readonly Candidate[];
  saved: DefaultList | undefined;
  params: AddItemParams;
  /** Whether all these people are members of the folder. */
  includes: (externalChatId: string, userIds: readonly string[]) => boolean;
}

interface Decision {
  /** Where the item goes; nothing when the user must choose. */
  target?: DefaultList;
  /** What to remember as the default from now on. */
  remember?: DefaultList;
}

export function decideDefaultList({ kind, lists, saved, params, includes }: Question): Decision {
  const targetOf = ({ id, discussion }: Candidate): DefaultList => ({
    listId: id,
    externalChatId: discussion?.externalChatId ?? '',
  });
  const [only, ...others] = lists;
  if (!only) return {};
  if (others.length === 0) {
    const target = targetOf(only);
    return { target, remember: target };
  }
  const { listId, externalChatId, userIds } = params;
  if (listId && externalChatId) return { target: { listId, externalChatId } };
  const known = lists.find(({ id }) => id === saved?.listId);
  if (!known) return {};
  const target = targetOf(known);
  const isForMembers = kind === 'events' || kind === 'tasks';
  if (isForMembers && userIds && !includes(target.externalChatId, userIds)) return { remember: target };
  return { target, remember: target };
}
