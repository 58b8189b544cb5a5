import { openFolder, visibleFolder } from '../../access.ts';
import type { Context } from '../../context.ts';
import { page } from '../../graphql/connection.ts';
import { Filter } from '../../graphql/filter.ts';
import { changeOnce, once } from '../../tries.ts';
import type { Resolvers } from '../../types.generated.ts';
import { requestTools } from '../ai/requests.ts';
import { stacksOf } from '../tools/stacks.ts';
import { discussion } from './discussion.ts';
import { createFolder, destroyFolder, editFolder, foldersByChannel, searchFolders } from './folders.ts';
import { addMembers, keepingClose, removeMembers, setMembers } from './members.ts';
import { findTemplates, installTemplate } from './templates.ts';
import { installSuggestedTools } from './toolTemplate.ts';

const byId = ({ id }: { id: string }) => id;

export const folders = {
  Query: {
    topics: (_, args, context) =>
      page(searchFolders(context, new Filter(args.query), args.state), args, byId),
    discussion: (_, { id }, context) => openFolder(context, id),
    discussions: (_, { streamChannelIds }, context) => foldersByChannel(context, streamChannelIds),
    planFeed: (_, args, context) => page(findTemplates(context, new Filter(args.query)), args, byId, null),
  },
  Mutation: {
    createDiscussion: (_, { input }, context) => ({
      discussion: once(context, input, {
        make(_, given) {
          const folder = createFolder(context, given);
          if (given.prompt) requestTools(context, folder.id, given.prompt);
          return folder;
        },
        find: visibleFolder,
        change(since, folder, given) {
          editFolder(since, { ...given, discussionId: folder.id });
          if (given.userIds) setMembers(since, folder, given.userIds);
          if (given.prompt) requestTools(context, folder.id, given.prompt);
        },
      }),
    }),
    editDiscussion: (_, { input }, context) => {
      const { discussionId, reminderInput } = input;
      const asked = { ...input, reminderUserIds: reminderInput?.reminderUserIds };
      const edit = (since: Context, changes: Partial<typeof input>) =>
        editFolder(since, { ...changes, discussionId });
      return { discussion: changeOnce(context, asked, visibleFolder, edit) };
    },
    destroyDiscussion: (_, { input: { discussionId } }, context) => {
      destroyFolder(context, discussionId);
      return { discussionId };
    },
    createUserDiscussion: (_, { input: { discussionId, userId } }, context) => {
      addMembers(context, openFolder(context, discussionId), [userId]);
      return { success: true };
    },
    destroyUserDiscussion: (_, { input: { discussionId, userIds, unlessLost } }, context) => {
      const remove = () => removeMembers(context, discussionId, userIds);
      const left = unlessLost ? keepingClose(context, userIds, remove) : remove();
      if (!left) throw new Error('Nobody else could open this folder. Delete it if it is no longer needed.');
      return { deleted: true, discussion: left };
    },
    inviteGuestUsers: (_, { input: { discussionId, userIds } }, context) => {
      const folder = openFolder(context, discussionId);
      addMembers(context, folder, userIds);
      return { discussion: folder };
    },
    installPlan: (_, { input }, context) => ({
      discussion: once(context, input, {
        make: installTemplate,
        find: visibleFolder,
        change: (since, folder, { userIds }) => userIds && setMembers(since, folder, userIds),
      }),
    }),
    installSuggestedTools: (_, { input: { discussionId, suggestedToolIds } }, context) => {
      installSuggestedTools(context, discussionId, suggestedToolIds);
      return { stacks: stacksOf(context.store, discussionId) };
    },
  },
  Discussion: discussion,
} satisfies Resolvers;
