import { showTab } from '@/core/navigation/navigationHelpers';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Box } from '@/design/primitives/Box';
import { useArchiveFolder, useConfirmDeleteFolder } from '../data/folderActions';
import { useConfirmLeaveFolder } from './useConfirmLeaveFolder';

interface FooterButtonsProps {
  discussionId: string;
  externalChatId: string;
  /** Without its emoji. */
  discussionName: string;
  isOwner: boolean;
  showLeaveButton: boolean;
}

const backOutOfFolder = () => showTab('Folders');

export function FooterButtons({
  discussionId,
  externalChatId,
  discussionName,
  isOwner,
  showLeaveButton,
}: FooterButtonsProps) {
  const [confirmLeaveFolder, isLeaving] = useConfirmLeaveFolder();
  const [confirmDeleteFolder] = useConfirmDeleteFolder();
  const archiveFolder = useArchiveFolder();
  const request = { discussionId, externalChatId, callback: backOutOfFolder };
  return (
    <Box rowGap="s" marginTop="m">
      {showLeaveButton && (
        <ActionButton
          variant="secondaryAction"
          label="Leave folder"
          disabled={isLeaving}
          onPress={() => confirmLeaveFolder(request)}
        />
      )}
      <ActionButton
        variant="secondaryAction"
        label="Archive folder"
        onPress={() => void archiveFolder({ ...request, archived: true })}
      />
      {isOwner && (
        <ActionButton
          variant="destructiveAction"
          label="Delete folder"
          onPress={() =>
            confirmDeleteFolder({ ...request, folderName: discussionName, showArchiveOption: true })
          }
        />
      )}
    </Box>
  );
}
