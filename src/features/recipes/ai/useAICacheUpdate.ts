import { reactiveApolloClient } from '@/core/state/reactiveVariables';
import type { StackItemTypeEnum } from '@/graphql/operations.generated';

/** Lets every screen that shows a tool know that it is being filled, before the server says so. */
export function useAICacheUpdate(typename: StackItemTypeEnum, id: string | undefined) {
  const mark = (aiGeneratingAt: string | null): void => {
    const cache = reactiveApolloClient()?.cache;
    if (!id || !cache) return;
    cache.modify({
      id: cache.identify({ __typename: typename, id }),
      fields: { aiGeneratingAt: () => aiGeneratingAt },
    });
  };
  return {
    startAIGeneratingAt: (): void => mark(new Date().toISOString()),
    /** For a request that has failed: nobody waits for what won't come. */
    stopAIGeneratingAt: (): void => mark(null),
  };
}
