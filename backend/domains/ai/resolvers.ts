import type { Resolvers } from '../../types.generated.ts';
import { fillTool, suggestPrompts } from './fillTool.ts';

export const ai: Resolvers = {
  Query: {
    aiGenerate: (_, { prompt, itemId }, context) => {
      if (!itemId) throw new Error('Say which tool should be filled.');
      context.store.transaction(() => fillTool(context, itemId, prompt));
      return { response: 'Started' };
    },
    aiPromptSuggestions: (_, { discussionId, promptType }, context) =>
      suggestPrompts(context, discussionId, promptType),
  },
};
