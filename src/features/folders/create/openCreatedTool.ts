import { openRoute } from '@/core/navigation/navigationRef';
import { wait } from '@/core/timing/wait';
import { goToFolder } from './goToFolder';
import type { CreatedTool } from './useCreateTool';

/** Shows a new tool from anywhere: inside its folder, with the dashboard beneath. */
export async function openCreatedTool(
  externalChatId: string,
  { screenAndParams: { screen, params } }: CreatedTool,
  openAIPromptOnMount = false,
): Promise<void> {
  if (screen === 'WeatherLocationPicker') {
    goToFolder(externalChatId);
    await wait(350);
    openRoute(screen, params);
    return;
  }
  const toolParams = { ...params, openAIPromptOnMount, autofocus: !openAIPromptOnMount };
  const state = { routes: [{ name: screen, params: toolParams }] };
  goToFolder(externalChatId, [{ name: 'Discussion', params: { externalChatId }, state }]);
}
