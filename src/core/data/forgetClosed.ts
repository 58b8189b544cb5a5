// What somebody may no longer see is nowhere on the device either: without a connection, all that is stored can be read.
import type { ApolloCache, ApolloClient } from '@apollo/client';
import type { Modifier } from '@apollo/client/cache';
import { OpenThingsDocument } from '@/graphql/operations.generated';
import { possibleTypes } from '@/graphql/possibleTypes.generated';
import { inBackground } from './inBackground';

interface Link {
  __ref?: string;
}

interface Entry {
  __typename?: string;
  id?: string;
  externalChatId?: string | null;
  /** The folder in which it lies. */
  discussion?: Link | null;
  createdFrom?: Link | null;
  listId?: string | null;
}

const FOLDERS = ['Discussion', 'DiscussionMetaInfo'];
const isFolder = ({ __typename = '' }: Entry) => FOLDERS.includes(__typename);
const isTool = ({ __typename = '' }: Entry) => possibleTypes.Tool.includes(__typename);

const storedIn = (cache: ApolloCache) => Object.entries(cache.extract() as Record<string, Entry>);

/** A folder is stored twice: as such, and in short. */
const folderOf = ({ discussion, createdFrom }: Entry) =>
  (discussion ?? createdFrom)?.__ref?.replace(/^\w+:/, '') ?? '';

/** Takes out folders and tools by their ids, with all that lies in them. */
function forget(cache: ApolloCache, closed: readonly string[]): void {
  const stored = storedIn(cache);
  const tools = stored.filter(([, entry]) => isTool(entry) && closed.includes(folderOf(entry)));
  const ids = new Set([...closed, ...tools.flatMap(([, { id }]) => id ?? [])]);
  const lies = (entry: Entry) => ids.has(folderOf(entry)) || ids.has(entry.listId ?? '');
  const isClosed = (entry: Entry) =>
    lies(entry) || ((isFolder(entry) || isTool(entry)) && ids.has(entry.id ?? ''));
  const keepOpen: Modifier<unknown> = (events) => (events as Entry[]).filter((event) => !lies(event));
  cache.batch({
    update() {
      for (const [key, entry] of stored) if (isClosed(entry)) cache.evict({ id: key });
      cache.modify({ fields: { dailyPlanItems: keepOpen, userFamilyDuties: keepOpen } });
      cache.gc();
    },
  });
}

export const forgetFolder = (cache: ApolloCache, id: string): void => forget(cache, [id]);

/** Asks what is still open: whoever was away for long isn't told any more what was closed meanwhile. */
export async function forgetClosed(client: ApolloClient): Promise<void> {
  const stored = storedIn(client.cache).map(([, entry]) => entry);
  const ask = () => client.query({ query: OpenThingsDocument, fetchPolicy: 'no-cache' });
  const answer = await inBackground(ask).catch(() => undefined);
  const { currentUser, topics, tools } = answer?.data ?? {};
  if (!currentUser?.discussions || !topics?.nodes || !tools?.nodes) return;
  if (topics.pageInfo.hasNextPage || tools.pageInfo.hasNextPage) return;
  const active = new Set(currentUser.discussions.map(({ id }) => `Discussion:${id}`));
  const open = new Set([...currentUser.discussions, ...topics.nodes, ...tools.nodes].map(({ id }) => id));
  // The tools of archived folders weren't asked for, and of a folder that somebody is invited to only its name is known.
  const known = stored.filter((entry) =>
    isFolder(entry) ? entry.externalChatId : isTool(entry) && active.has(entry.discussion?.__ref ?? ''),
  );
  const closed = known.flatMap(({ id }) => (id && !open.has(id) ? [id] : []));
  if (closed.length > 0) forget(client.cache, closed);
}
