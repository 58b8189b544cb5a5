import { Analytics } from '@/core/reporting/analytics';
import { sendError } from '@/core/reporting/crashReporter';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import type { StackItemTypeEnum } from '@/graphql/operations.generated';
import { useAICacheUpdate } from './useAICacheUpdate';
import { useAIGenerate } from './useAIGenerate';

/** Sends a prompt, then goes on. After a failure the screen stays as it is, and says so. */
export function useSendPrompt(
  promptType: StackItemTypeEnum,
  itemId: string | undefined,
  goOn?: (prompt: string) => void,
  tracked?: object,
) {
  const { startAIGeneratingAt, stopAIGeneratingAt } = useAICacheUpdate(promptType, itemId);
  const { runGenerateAiLazyQuery } = useAIGenerate();
  const sayNotSent = useNotSavedNotice('Not sent');
  return async ({ prompt }: { prompt: string }): Promise<void> => {
    if (!itemId) return;
    try {
      Analytics.track('submit_zunto_prompt', { promptType, ...tracked });
      startAIGeneratingAt();
      await runGenerateAiLazyQuery({ variables: { prompt, promptType, itemId } });
      // What was read between two tries said that it isn't being filled.
      startAIGeneratingAt();
      goOn?.(prompt);
    } catch (error) {
      stopAIGeneratingAt();
      sayNotSent(error);
      console.warn(error);
      sendError(error);
    }
  };
}
