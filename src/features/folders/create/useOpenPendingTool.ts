import { reactiveCreateTool } from '@/core/state/reactiveVariables';
import { useCreateTool } from './useCreateTool';
import { useOpenCreatedTool } from './useOpenCreatedTool';

interface NewFolder {
  id: string;
  externalChatId?: string | null;
}

/** Makes the tool that waited for a new folder and opens it there. Tells whether it did. */
export function useOpenPendingTool() {
  const { handleCreateTool } = useCreateTool();
  const openCreatedTool = useOpenCreatedTool();
  return async ({ id, externalChatId }: NewFolder): Promise<boolean> => {
    const { tool, openAIPromptOnMount } = reactiveCreateTool() ?? {};
    if (!tool || !externalChatId) return false;
    const created = await handleCreateTool({ tool, discussionId: id });
    if (!created) return false;
    await openCreatedTool(externalChatId, created, openAIPromptOnMount);
    return true;
  };
}
