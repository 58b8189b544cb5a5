import { openRoute } from '@/core/navigation/navigationRef';
import { wait } from '@/core/timing/wait';
import type { CreatedTool } from './useCreateTool';
import { useGoToFolder } from './useGoToFolder';

/** Gives what shows a new tool from anywhere: inside its folder, with the dashboard beneath. */
export function useOpenCreatedTool() {
  const goToFolder = useGoToFolder();
  return async (
    externalChatId: string,
    { screenAndParams: { screen, params } }: CreatedTool,
    openAIPromptOnMount = false,
  ): Promise<void> => {
    if (screen === 'WeatherLocationPicker') {
      if (!goToFolder(externalChatId)) return;
      await wait(350);
      openRoute(screen, params);
      return;
    }
    const toolParams = { ...params, openAIPromptOnMount, autofocus: !openAIPromptOnMount };
    const state = { routes: [{ name: screen, params: toolParams }] };
    goToFolder(externalChatId, [{ name: 'Discussion', params: { externalChatId }, state }]);
  };
}
