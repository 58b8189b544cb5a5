// Chats and their messages as the apps get them.
import { memberIdsOf, membershipOf } from '../access.ts';
import type { Context } from '../context.ts';
import { reachable } from '../files/files.ts';
import type { ChatMessage, Folder } from '../records.ts';

const PAGE = 25;
const MOST_CHANGES = 200;

export function toMessage({ store }: Pick<Context, 'store'>, message: ChatMessage) {
  const { folderId: _, threadId, ...rest } = message;
  const replies = store.table('messages').where('threadId', message.id);
  return { ...rest, thread: threadId, replies: replies.filter(({ deleted }) => !deleted).length };
}

/** Everybody who takes part or has written here, and how far each has read. */
function rosterOf(context: Context, { id }: Folder) {
  const { store } = context;
  const memberships = store.table('memberships').where('folderId', id);
  const authors = store.table('messages').where('folderId', id);
  const ids = new Set([...memberIdsOf(context, id), ...authors.flatMap(({ personId }) => personId ?? [])]);
  return {
    people: store
      .table('people')
      .getAll(ids)
      .map(({ id, firstName, lastName, avatarUrl }) => ({
        id,
        firstName,
        lastName,
        avatarUrl: reachable(context, avatarUrl),
        joinedAt: memberships.find(({ personId }) => personId === id)?.joinedAt,
      })),
    read: Object.fromEntries(memberships.map(({ personId, readNumber }) => [personId, readNumber])),
  };
}

/** With the newest messages. */
export const toChat = (context: Context, folder: Folder) => ({
  id: folder.externalChatId,
  ...rosterOf(context, folder),
  latest: pageOf(context, folder, null, 0),
});

/** The newest messages of the chat or of one thread, or those before a number. */
export function pageOf(context: Context, folder: Folder, thread: string | null, before: number) {
  const { store } = context;
  const everything = store.table('messages').where('folderId', folder.id);
  const all = everything.filter(
    ({ threadId, number }) => threadId === thread && (!before || number < before),
  );
  const messages = all.slice(-PAGE);
  // Unread replies show in the chat itself.
  const read = membershipOf(context, folder.id)?.readNumber ?? 0;
  const news = thread || before ? [] : everything.filter(({ threadId, number }) => threadId && number > read);
  const firsts = store.table('messages').getAll(new Set(news.flatMap(({ threadId }) => threadId ?? [])));
  return {
    messages: messages.map((message) => toMessage(context, message)),
    news: [...firsts, ...news].slice(-MOST_CHANGES).map((message) => toMessage(context, message)),
    hasOlder: all.length > PAGE,
    // What happens from here on is told by number.
    number: folder.chatNumber,
  };
}

/** What was sent or changed after a number, in the order of the changes. */
export function changesSince(context: Context, folder: Folder, since: number) {
  const { store } = context;
  const changed = store
    .table('messages')
    .where('folderId', folder.id)
    .filter(({ change }) => change > since)
    .sort((a, b) => a.change - b.change);
  const hasMore = changed.length > MOST_CHANGES;
  const messages = changed.slice(0, MOST_CHANGES).map((message) => toMessage(context, message));
  const number = hasMore ? (messages.at(-1)?.change ?? since) : folder.chatNumber;
  return { messages, hasMore, number, ...rosterOf(context, folder) };
}
