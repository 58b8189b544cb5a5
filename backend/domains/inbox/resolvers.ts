import { randomUUID } from 'node:crypto';
import { folderIdsOf, membershipOf, opened, visibleFolder } from '../../access.ts';
import { readChat } from '../../chat/messages.ts';
import type { Context } from '../../context.ts';
import { reachable } from '../../files/files.ts';
import { page } from '../../graphql/connection.ts';
import type { ActivityRecord, UpdateRecord } from '../../records.ts';
import type { ActivityReactionTypeEnum, Resolvers } from '../../types.generated.ts';
import { unreadCount } from '../folders/discussion.ts';
import { foldersOf } from '../folders/folders.ts';
import { bodyOf, titleOf, typeNames } from './activityTexts.ts';

const byId = ({ id }: { id: string }) => id;

function activitiesOf(context: Context): ActivityRecord[] {
  return [...folderIdsOf(context, context.viewer.id)]
    .flatMap((folderId) => context.store.table('activities').where('folderId', folderId))
    .sort((a, b) => b.createdAt.localeCompare(a.createdAt));
}

const updatesOf = ({ store }: Context): UpdateRecord[] =>
  store
    .table('updates')
    .all()
    .sort((a, b) => b.date.localeCompare(a.date));

/** What happened in a folder before somebody joined is no news to them. */
function isUnread(context: Context, { actorId, folderId, createdAt, readBy }: ActivityRecord): boolean {
  const { id } = context.viewer;
  if (actorId === id || readBy.includes(id)) return false;
  return createdAt >= (membershipOf(context, folderId)?.joinedAt ?? '');
}

const unreadActivities = (context: Context) =>
  activitiesOf(context).filter((activity) => isUnread(context, activity));

const unreadUpdates = (context: Context) =>
  updatesOf(context).filter(({ readBy }) => !readBy.includes(context.viewer.id));

const unreadMessages = (context: Context) =>
  foldersOf(context, { states: ['active'] }).reduce((sum, folder) => sum + unreadCount(context, folder), 0);

function readActivities({ store, viewer }: Context, activities: readonly ActivityRecord[]): void {
  for (const { id, readBy } of activities)
    store.table('activities').update(id, { readBy: [...readBy, viewer.id] });
}

function readUpdate({ store, viewer }: Context, { id, readBy }: UpdateRecord): UpdateRecord {
  return store.table('updates').update(id, { readBy: [...readBy, viewer.id] });
}

const acceptedReactions = ({ actionType }: ActivityRecord): ActivityReactionTypeEnum[] => {
  if (actionType === 'added' || actionType === 'invited') return ['wave'];
  return actionType === 'deleted' ? [] : ['heart'];
};

export const inbox = {
  Query: {
    activities: (_, args, context) => page(activitiesOf(context), args, byId),
    tarvoUpdates: (_, args, context) => page(updatesOf(context), args, byId),
    // Opening an update is what reads it.
    tarvoUpdate: (_, { id }, context) => {
      const update = context.store.table('updates').get(id);
      return update?.readBy.includes(context.viewer.id) === false ? readUpdate(context, update) : update;
    },
  },

  Mutation: {
    clearBadge: (_, __, context) => {
      readActivities(context, unreadActivities(context));
      for (const update of unreadUpdates(context)) readUpdate(context, update);
      for (const folder of foldersOf(context)) readChat(context, folder, folder.chatNumber);
      return { user: context.viewer };
    },
    editActivityRead: (_, { input }, context) => {
      const ids = new Set(input.activityIds);
      const unread = unreadActivities(context);
      readActivities(context, input.markAllAsRead ? unread : unread.filter(({ id }) => ids.has(id)));
      return { user: context.viewer };
    },
    createActivityReaction: (_, { input }, context) => {
      const { store, viewer } = context;
      const activity = opened(context, store.table('activities').get(input.activityId));
      // A reaction can't be taken back, and each person has one.
      if (activity.reactions.some(({ personId }) => personId === viewer.id)) return { activity };
      const reaction = { id: randomUUID(), personId: viewer.id, type: input.reactionType };
      const reactions = [...activity.reactions, reaction];
      return { activity: store.table('activities').update(activity.id, { reactions }) };
    },
  },

  Activity: {
    body: (activity, _, context) => bodyOf(context, activity),
    itemsCount: ({ items }) => items.length,
    items: (activity, _, { store }) =>
      activity.items.map((item) => ({
        id: item.id,
        itemId: item.itemId,
        itemType: typeNames[activity.itemType],
        body: JSON.stringify([{ text: titleOf(store, activity, item) }]),
      })),
    unread: (activity, _, context) => isUnread(context, activity),
    actor: ({ actorId }, _, { store }) => store.table('people').get(actorId),
    discussion: ({ folderId }, _, context) => visibleFolder(context, folderId),
    list: ({ listId }, _, context) => {
      const list = context.store.table('lists').get(listId);
      return visibleFolder(context, list?.folderId) && list;
    },
    reactions: ({ reactions }, _, { store }) =>
      reactions.map(({ id, personId, type }) => ({
        id,
        reactionType: type,
        user: store.table('people').get(personId),
      })),
    reactionsCount: ({ reactions }) => reactions.length,
    acceptedReactions,
  },

  TarvoUpdate: {
    type: () => 'FeedUpdate',
    titleImage: ({ titleImage }, _, context) => reachable(context, titleImage),
    image: ({ image }, _, context) => reachable(context, image),
    imageDestinationUrl: ({ imageDestinationUrl }, _, context) => reachable(context, imageDestinationUrl),
    new: ({ readBy }, _, { viewer }) => !readBy.includes(viewer.id),
  },

  AuthenticatedUser: {
    tarvoUpdateUnreadCount: (_, __, context) => unreadUpdates(context).length,
    unreadActivityCount: (_, __, context) => unreadActivities(context).length,
    unreadMessageCount: (_, __, context) => unreadMessages(context),
    totalBadgeCount: (_, __, context) =>
      unreadActivities(context).length + unreadUpdates(context).length + unreadMessages(context),
  },
} satisfies Resolvers;
