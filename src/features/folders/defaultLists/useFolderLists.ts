import { useApolloClient } from '@apollo/client/react';
import { TARVO_DEFAULT_COLORS } from '@/core/config/constants';
import { changes } from '@/core/data/changes';
import type { DefaultListKind } from '@/core/navigation/routes';
import { reactiveCurrentUserId } from '@/core/state/reactiveVariables';
import { type ListSummary, useLists } from '@/features/tools/useLists';
import { CurrentUserDocument } from '@/graphql/operations.generated';
import { useCreateList } from '../create/useCreateList';
import { useCreateTopic } from '../create/useCreateTopic';
import { defaultListKinds, defaultListTypeToListTypeEnum } from './defaultListKinds';
import { getAllDiscussionIds } from './defaultListSettings';

const ahead = new Map<DefaultListKind, Promise<ListSummary[]>>();

/** The lists of one kind, and a first one for those who have none. */
export function useFolderLists() {
  const client = useApolloClient();
  const { buildQuery, runQuery } = useLists({ useLazyQuery: true });
  const { handleCreateTopic } = useCreateTopic();
  const { handleCreateList } = useCreateList();

  /** Asked by no screen: the one that begins this may be closed by then. */
  const readUser = async () => {
    const { data } = await client.query({ query: CurrentUserDocument, fetchPolicy: 'network-only' });
    return data?.currentUser;
  };

  const createFolder = async () => {
    const userId = reactiveCurrentUserId();
    if (!userId) return undefined;
    const result = await handleCreateTopic({
      name: 'Untitled folder',
      emoji: '📁',
      background: TARVO_DEFAULT_COLORS[0],
      userIds: [userId],
      reminderInput: {
        reminderEnabled: false,
        byweekday: 0,
        time: new Date(),
        reminderUserIds: [],
        message: '',
      },
    });
    return result?.data?.createDiscussion?.discussion ?? undefined;
  };

  const createList = (kind: DefaultListKind, discussionId: string) => {
    const { listType: type, listName: name } = defaultListKinds[kind];
    return handleCreateList({ type, name, discussionId });
  };

  const readLists = (kind: DefaultListKind) =>
    runQuery(buildQuery({ discussionId: getAllDiscussionIds(), type: defaultListTypeToListTypeEnum(kind) }));

  const getTypedLists = (kind: DefaultListKind) => ahead.get(kind) ?? readLists(kind);

  /** Reads them for whoever is about to ask, until the function that it gives is called. */
  const readAhead = (): (() => void) => {
    const read = () => {
      for (const kind of Object.keys(defaultListKinds) as DefaultListKind[]) {
        const lists = readLists(kind);
        ahead.set(kind, lists);
        // Who asks after that has them read anew; who waits already isn't kept waiting twice as long.
        lists.catch(() => ahead.delete(kind));
      }
    };
    read();
    const news = changes.subscribe(read);
    return () => {
      news.unsubscribe();
      ahead.clear();
    };
  };

  /** Rejects when the lists can't be read: a user may have some, and more must not be made for them. */
  const getDefaultTypedList = async (kind: DefaultListKind) => {
    const lists = await getTypedLists(kind);
    if (lists.length > 0) return lists;
    const currentUser = await readUser();
    if (!currentUser) return undefined;
    const folderId = currentUser.discussions?.[0]?.id ?? (await createFolder())?.id;
    if (!folderId) {
      console.error('ERROR! we could not create a folder.');
      return undefined;
    }
    const list = await createList(kind, folderId);
    // The form that comes next looks for the folder there.
    if (!currentUser.discussions?.length) await readUser();
    return list && [list];
  };

  return { createFolder, createList, getTypedLists, getDefaultTypedList, readAhead };
}
