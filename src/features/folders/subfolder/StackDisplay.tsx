import { type RouteProp, useRoute } from '@react-navigation/native';
import { useRef } from 'react';
import { DEFAULT_TOOL_TITLE } from '@/core/config/constants';
import type { Routes } from '@/core/navigation/routes';
import { sendError } from '@/core/reporting/crashReporter';
import { ToolHeader } from '@/design/headers/ToolHeader';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { useOptionsMenu } from '@/design/menus/useOptionsMenu';
import type { NativePromptHandle } from '@/design/modals/NativePrompt';
import { ActivityIndicator } from '@/design/primitives/ActivityIndicator';
import { Box } from '@/design/primitives/Box';
import { useCloseWhenGone } from '@/design/toasts/useCloseWhenGone';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import { AddModal } from '../create/AddModal';
import { useDiscussionByExternalChatId } from '../data/folderLookups';
import { NewToolFooter } from '../folderScreen/NewToolFooter';
import { useStack } from '../rearrange/useStack';
import { RenameStackPrompt } from './RenameStackPrompt';
import { SelectionActionSheet } from './SelectionActionSheet';
import { StackDisplaySelectionHeader } from './StackDisplaySelectionHeader';
import { SubfolderTiles } from './SubfolderTiles';
import { useConfirmDeleteStack } from './useConfirmDeleteStack';
import { useRemoveStackItemsFromSubfolder } from './useRemoveStackItemsFromSubfolder';
import { useToolSelection } from './useToolSelection';

/** The tools of one subfolder. */
export function StackDisplay() {
  const { stackId } = useRoute<RouteProp<Routes, 'StackDisplay'>>().params;
  const { discussion } = useDiscussionByExternalChatId();
  const { stack, error } = useStack(stackId);
  useCloseWhenGone(error);
  const tools = stack?.items ?? undefined;
  const selection = useToolSelection(tools);
  const { handleRemoveStackItemsFromSubfolder } = useRemoveStackItemsFromSubfolder();
  const [OptionsSheet, showOptions] = useOptionsMenu();
  const [ConfirmDeleteSheet, showConfirmDeleteStack] = useConfirmDeleteStack();
  const sayNotMoved = useNotSavedNotice('Not moved');
  const renamePrompt = useRef<NativePromptHandle>(null);
  const rename = () => renamePrompt.current?.show();

  useScreenHeader(
    selection.isOn ? (
      <StackDisplaySelectionHeader
        selectAllLabel={selection.hasAll ? 'Deselect all' : 'Select all'}
        onSelectAll={selection.toggleAll}
        onCancel={selection.end}
      />
    ) : (
      <ToolHeader
        name={stack && (stack.name || DEFAULT_TOOL_TITLE)}
        toolType="Subfolder"
        onPressTitle={rename}
        onPressOptions={stack && tools && (() => showOptions())}
      />
    ),
  );
  if (!stack || !tools) return <ActivityIndicator size="large" backgroundColor="white" />;

  const moveToMainFolder = async () => {
    if (!discussion) return;
    try {
      await handleRemoveStackItemsFromSubfolder(discussion.id, selection.selected);
      selection.end();
    } catch (error) {
      sendError(error);
      sayNotMoved(error);
    }
  };
  return (
    <Box flex={1} backgroundColor="white" overflow="hidden">
      <SubfolderTiles tools={tools} selection={selection} />
      {!selection.isOn && <NewToolFooter />}
      <SelectionActionSheet count={selection.selected.length} onMove={() => void moveToMainFolder()} />
      <RenameStackPrompt ref={renamePrompt} stack={stack} />
      <OptionsSheet
        options={[
          { icon: 'FolderArrowUp', title: 'Remove tools from subfolder', onPress: selection.begin },
          { icon: 'Pencil', title: 'Rename this subfolder', onPress: rename },
          {
            icon: 'FolderX',
            title: "Delete this subfolder and it's contents",
            onPress: () => showConfirmDeleteStack(stackId, stack.name),
          },
        ]}
      />
      <ConfirmDeleteSheet type="confirm" />
      <AddModal variant="folder" />
    </Box>
  );
}
