import { Analytics } from '@/core/reporting/analytics';
import { sendError } from '@/core/reporting/crashReporter';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import type { StackItemTypeEnum } from '@/graphql/operations.generated';
import { useAICacheUpdate } from './useAICacheUpdate';
import { useAIGenerate } from './useAIGenerate';

/** Sends what a prompt screen holds, then goes on. After a failure the screen stays, with its text. */
export function useSendPrompt(
  promptType: StackItemTypeEnum,
  itemId: string | undefined,
  goOn: (prompt: string) => void,
) {
  const { startAIGeneratingAt, stopAIGeneratingAt } = useAICacheUpdate(promptType, itemId);
  const { runGenerateAiLazyQuery } = useAIGenerate();
  const sayNotSent = useNotSavedNotice('Not sent');
  return async ({ prompt }: { prompt: string }): Promise<void> => {
    if (!itemId) return;
    try {
      Analytics.track('submit_zunto_prompt', { promptType });
      startAIGeneratingAt();
      await runGenerateAiLazyQuery({ variables: { prompt, promptType, itemId } });
      goOn(prompt);
    } catch (error) {
      stopAIGeneratingAt();
      sayNotSent(error);
      console.warn(error);
      sendError(error);
    }
  };
}
