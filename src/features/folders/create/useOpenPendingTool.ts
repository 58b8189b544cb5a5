import { reactiveCreateTool } from '@/core/state/reactiveVariables';
import { openCreatedTool } from './openCreatedTool';
import { useCreateTool } from './useCreateTool';

interface NewFolder {
  id: string;
  externalChatId?: string | null;
}

/** Makes the tool that waited for a new folder and opens it there. Tells whether it did. */
export function useOpenPendingTool() {
  const { handleCreateTool } = useCreateTool();
  return async ({ id, externalChatId }: NewFolder): Promise<boolean> => {
    const { tool, openAIPromptOnMount } = reactiveCreateTool() ?? {};
    if (!tool || !externalChatId) return false;
    const created = await handleCreateTool({ tool, discussionId: id });
    if (!created) return false;
    await openCreatedTool(externalChatId, created, openAIPromptOnMount);
    return true;
  };
}
