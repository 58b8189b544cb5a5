// The fields of a folder that aren't kept as they are shown.
import { memberIdsOf, membershipOf, visibleFolder } from '../../access.ts';
import { lastMessageOf } from '../../chat/messages.ts';
import type { Context } from '../../context.ts';
import { weeklyRuleOn } from '../../dates/ruleDays.ts';
import { signedUrl } from '../../files/files.ts';
import { guideUrl } from '../../files/guides.ts';
import type { Folder, SortState, UsedName } from '../../records.ts';
import type { DiscussionResolvers } from '../../types.generated.ts';
import { toolsOfFolder } from '../tools/tools.ts';

const FREQUENT = 20;

export function toSort(context: Context, id: string, { order, version, updatedAt, updatedById }: SortState) {
  const orderUpdatedBy = context.store.table('people').get(updatedById);
  return { id, order, version, orderUpdatedAt: updatedAt, orderUpdatedBy };
}

/** Whoever is invited to a folder sees the folder, but not yet what is said in it. */
const lastMessage = (context: Context, { id }: Folder) =>
  visibleFolder(context, id) && lastMessageOf(context, id);

function lastText(context: Context, folder: Folder): string | undefined {
  const { text, attachments = [] } = lastMessage(context, folder) ?? {};
  const [first] = attachments;
  if (text || !first) return text;
  return { image: '📷 Photo', video: '🎬 Video', file: `📎 ${first.name}` }[first.kind];
}

export function unreadCount(context: Context, folder: Folder): number {
  const membership = membershipOf(context, folder.id);
  if (!membership || !folder.chatEnabled) return 0;
  return context.store
    .table('messages')
    .where('folderId', folder.id)
    .filter(
      ({ number, personId, deleted }) =>
        number > membership.readNumber && personId && personId !== context.viewer.id && !deleted,
    ).length;
}

function usedNames(context: Context, folderId: string, kind: UsedName['kind']): UsedName[] {
  if (!visibleFolder(context, folderId)) return [];
  const names = context.store.table('usedNames').where('folderId', folderId);
  return names.filter((entry) => entry.kind === kind).sort((a, b) => b.count - a.count);
}

export const reminderOf = (context: Context, { reminder, externalChatId }: Folder) =>
  reminder && {
    rrule: weeklyRuleOn(reminder.rrule, reminder.timeZone, context.viewer.timeZone),
    body: reminder.body,
    path: `folder?externalChatId=${externalChatId}`,
    users: context.store.table('people').getAll(reminder.userIds),
  };

export const discussion: DiscussionResolvers = {
  owner: (folder, _, { store }) => store.table('people').get(folder.ownerId),
  users: ({ id }, _, { store }) => store.table('people').getAll(memberIdsOf({ store }, id)),
  permission: () => 'write',
  coverPhoto: ({ coverPhoto }, _, context) =>
    coverPhoto && {
      ...coverPhoto,
      cover: true,
      url: coverPhoto.key && signedUrl(context, coverPhoto.key),
      mobileUrl: coverPhoto.mobileKey && signedUrl(context, coverPhoto.mobileKey),
    },
  items: (folder, _, { store }) => ({ totalCount: toolsOfFolder(store, folder.id).length }),
  reminder: (folder, _, context) => reminderOf(context, folder),
  unread: (folder, _, context) => unreadCount(context, folder) > 0,
  unreadCount: (folder, _, context) => unreadCount(context, folder),
  lastMessage: (folder, _, context) => lastText(context, folder),
  lastMessageSystemMessage: (folder, _, context) => lastMessage(context, folder)?.personId === null,
  lastMessageSentAt: (folder, _, context) => lastMessage(context, folder)?.sentAt,
  lastMessageSentBy: (folder, _, context) =>
    context.store.table('people').get(lastMessage(context, folder)?.personId),
  seenAddFamily: ({ id }, _, context) => membershipOf(context, id)?.seenAddFamily ?? false,
  seenSuggestedTools: ({ id }, _, context) => membershipOf(context, id)?.seenSuggestedTools ?? false,
  educationVideos: ({ educationVideos }, _, context) =>
    educationVideos.map((name) => guideUrl(context, name)),
  seenInvitePeople: ({ id }, _, context) => membershipOf(context, id)?.seenInvitePeople ?? false,
  discussionCustomSort: ({ id, todoSort }, _, context) => toSort(context, id, todoSort),
  frequentlyAddedItems: ({ id }, _, context) => usedNames(context, id, 'shopping').slice(0, FREQUENT),
  autocompleteTodoNames: ({ id }, _, context) => usedNames(context, id, 'todo').map(({ name }) => name),
  autocompleteRecurringTodoNames: ({ id }, _, context) =>
    usedNames(context, id, 'recurring').map(({ name }) => name),
  autocompleteCheckListNames: ({ id }, _, context) =>
    usedNames(context, id, 'checklist').map(({ name }) => name),
};
