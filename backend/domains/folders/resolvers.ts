import { openFolder } from '../../access.ts';
import { page } from '../../graphql/connection.ts';
import { Filter } from '../../graphql/filter.ts';
import type { Resolvers } from '../../types.generated.ts';
import { requestTools } from '../ai/requests.ts';
import { stacksOf } from '../tools/stacks.ts';
import { discussion } from './discussion.ts';
import { createFolder, destroyFolder, editFolder, foldersByChannel, searchFolders } from './folders.ts';
import { addMembers, removeMembers } from './members.ts';
import { findTemplates, installTemplate } from './templates.ts';
import { installSuggestedTools } from './toolTemplate.ts';

const byId = ({ id }: { id: string }) => id;

export const folders: Resolvers = {
  Query: {
    topics: (_, args, context) =>
      page(searchFolders(context, new Filter(args.query), args.state), args, byId),
    discussion: (_, { id }, context) => openFolder(context, id),
    discussions: (_, { streamChannelIds }, context) => foldersByChannel(context, streamChannelIds),
    planFeed: (_, args, context) => page(findTemplates(context, new Filter(args.query)), args, byId, null),
  },
  Mutation: {
    createDiscussion: (_, { input }, context) => {
      const folder = createFolder(context, input);
      if (input.prompt) requestTools(context, folder.id, input.prompt);
      return { discussion: folder };
    },
    editDiscussion: (_, { input }, context) => ({ discussion: editFolder(context, input) }),
    destroyDiscussion: (_, { input: { discussionId } }, context) => {
      destroyFolder(context, discussionId);
      return { discussionId };
    },
    createUserDiscussion: (_, { input: { discussionId, userId } }, context) => {
      addMembers(context, openFolder(context, discussionId), [userId]);
      return { success: true };
    },
    destroyUserDiscussion: (_, { input: { discussionId, userIds } }, context) => {
      const left = removeMembers(context, discussionId, userIds);
      if (!left) throw new Error('Nobody else could open this folder. Delete it if it is no longer needed.');
      return { deleted: true, discussion: left };
    },
    inviteGuestUsers: (_, { input: { discussionId, userIds } }, context) => {
      const folder = openFolder(context, discussionId);
      addMembers(context, folder, userIds);
      return { discussion: folder };
    },
    installPlan: (_, { input }, context) => ({ discussion: installTemplate(context, input) }),
    installSuggestedTools: (_, { input: { discussionId, suggestedToolIds } }, context) => {
      installSuggestedTools(context, discussionId, suggestedToolIds);
      return { stacks: stacksOf(context.store, discussionId) };
    },
  },
  Discussion: discussion,
};
