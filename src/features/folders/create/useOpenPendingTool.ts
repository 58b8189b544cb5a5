import { reactiveCreateTool } from '@/app/state/reactiveVariables';
import { goToFolder } from './goToFolder';
import { useCreateTool } from './useCreateTool';

interface NewFolder {
  id: string;
  externalChatId?: string | null;
}

/** Makes the tool that waited for a new folder and opens it there. Tells whether it did. */
export function useOpenPendingTool() {
  const { handleCreateTool } = useCreateTool();
  return async ({ id, externalChatId }: NewFolder): Promise<boolean> => {
    const { tool, openAIPromptOnMount = false } = reactiveCreateTool() ?? {};
    if (!tool || !externalChatId) return false;
    const created = await handleCreateTool({ tool, discussionId: id });
    if (!created) return false;
    const { screen, params } = created.screenAndParams;
    const toolParams = { ...params, openAIPromptOnMount, autofocus: !openAIPromptOnMount };
    const state = { routes: [{ name: screen, params: toolParams }] };
    goToFolder(externalChatId, [{ name: 'Discussion', params: { externalChatId }, state }]);
    return true;
  };
}
