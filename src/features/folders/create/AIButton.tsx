import { type NavigationProp, useNavigation } from '@react-navigation/native';
import type { ToolKind } from '@/core/config/toolKinds';
import { canOpenInFolder } from '@/core/navigation/folderScreens';
import type { Routes } from '@/core/navigation/routes';
import { reactiveAddModalOpen } from '@/core/state/reactiveVariables';
import { getReadableToolType } from '@/core/texts/readableToolType';
import { Button } from '@/design/buttons/Button';
import { Icon } from '@/design/icons/Icon';
import { useConfirmAction } from '@/design/menus/useConfirmAction';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { canMakeTool } from './toolCatalogue';
import { LIST_TOOLS } from './useOptions';

/** Offers what the assistant can make. The sheet behind stays until something is chosen. */
export function AIButton() {
  const navigation = useNavigation<NavigationProp<Routes>>();
  const [confirmAction] = useConfirmAction();

  const createFolder = () => {
    reactiveAddModalOpen(false);
    navigation.navigate('FolderForm', { screen: 'NewFolder' });
  };
  const createTool = (tool: ToolKind) => () => {
    reactiveAddModalOpen(false);
    const params = { tool, openAIPromptOnMount: true };
    navigation.navigate('AddToolNavigator', { screen: 'ToolFolderSelect', params });
  };
  const chooseList = () =>
    confirmAction({ options: LIST_TOOLS.map(getReadableToolType) }, LIST_TOOLS.map(createTool));

  const choose = () => {
    const canFillTools = canOpenInFolder('GenerateAIPrompt');
    const rows: [string, () => void][] = [['Create folder for me', createFolder]];
    if (canFillTools) rows.push(['Create list for me', chooseList]);
    if (canFillTools && canMakeTool('Note')) rows.push(['Create note for me', createTool('Note')]);
    confirmAction(
      { title: 'Tarvo Zunto AI', options: rows.map(([text]) => text) },
      rows.map(([, run]) => run),
    );
  };
  return (
    <Button
      backgroundColor="aiButton"
      borderRadius="blockButton"
      paddingVertical="s"
      paddingHorizontal="m"
      marginVertical="s"
      onPress={choose}
    >
      <Box variant="basicRow" columnGap="xs">
        <Icon name="LightningBolt" size={16} color="white" />
        <Text color="white" fontWeight="medium">
          Create item for me
        </Text>
      </Box>
    </Button>
  );
}
