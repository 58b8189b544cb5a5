import { useState } from 'react';
import { type StackItemTypeEnum, useAiPromptSuggestionsQuery } from '@/graphql/operations.generated';
import { drawPair } from './promptTips';

interface Options {
  discussionId: string;
  promptType: StackItemTypeEnum;
  skip: boolean;
}

/** Two of the tips that the server has for a folder; the same ones while the screen is open. */
export function useAIPromptSuggestions({ discussionId, promptType, skip }: Options) {
  const [chances] = useState(() => [Math.random(), Math.random()] as const);
  const { data, loading } = useAiPromptSuggestionsQuery({
    variables: { discussionId, promptType },
    refetchOn: false,
    skip,
  });
  const tips = data?.aiPromptSuggestions;
  return { aiPromptSuggestions: tips ? drawPair(tips, chances) : undefined, loading };
}
