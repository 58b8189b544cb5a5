import type { Resolvers } from '../../types.generated.ts';
import { suggestPrompts } from './fill.ts';
import { requestContent } from './requests.ts';

export const ai = {
  Query: {
    aiGenerate: (_, { prompt, itemId }, context) => {
      if (!itemId) throw new Error('Say which tool should be filled.');
      context.store.transaction(() => requestContent(context, itemId, prompt), context.viewer);
      return { response: 'Started' };
    },
    aiPromptSuggestions: (_, { discussionId, promptType }, context) =>
      suggestPrompts(context, discussionId, promptType),
  },
} satisfies Resolvers;
