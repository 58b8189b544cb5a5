import { type NavigationProp, useNavigation } from '@react-navigation/native';
import type { ToolKind } from '@/core/config/toolKinds';
import type { Routes } from '@/core/navigation/routes';
import { reactiveAddingTool } from '@/core/state/reactiveVariables';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import { useCreateTool } from './useCreateTool';

/** Makes a tool in the folder on screen and opens it; outside a folder, asks for one first. */
export function useAddTool(discussionId: string | undefined) {
  const navigation = useNavigation<NavigationProp<Routes>>();
  const { handleCreateTool } = useCreateTool();
  const sayNotAdded = useNotSavedNotice('Not added');

  return async (tool: ToolKind) => {
    if (!discussionId) {
      navigation.navigate('AddToolNavigator', { screen: 'ToolFolderSelect', params: { tool } });
      return;
    }
    reactiveAddingTool(true);
    const created = await handleCreateTool({ tool, discussionId });
    reactiveAddingTool(false);
    if (!created) sayNotAdded();
    // Somebody who has gone on to another screen isn't called back.
    else if (navigation.isFocused()) {
      const { screen, params } = created.screenAndParams;
      navigation.navigate(screen as 'TodoList', params as Routes['TodoList']);
    }
  };
}
