import { extractEmojiFromName } from '@/core/texts/emojiName';
import { ActionButton } from '@/design/buttons/ActionButton';
import { useConfirmAction } from '@/design/menus/useConfirmAction';
import { translateColorValues } from '@/design/theme/colorMaths';
import { useArchiveFolder, useConfirmDeleteFolder } from '../data/folderActions';
import type { FolderRecord } from './tileItem';

export function ManageArchivedFolderButton({ item }: { item: FolderRecord }) {
  const { id: discussionId, externalChatId } = item;
  const [, , darker, mid] = translateColorValues(item.background ?? undefined);
  const [confirmAction] = useConfirmAction();
  const archiveFolder = useArchiveFolder();
  const [confirmDeleteFolder] = useConfirmDeleteFolder();
  const { name } = extractEmojiFromName(item.name ?? '');
  const manage = () =>
    confirmAction(
      {
        title: `Manage "${name}"`,
        options: ['Unarchive folder', 'Delete folder'],
        destructiveButtonIndex: 1,
      },
      [
        () => void archiveFolder({ discussionId, archived: false }),
        () => confirmDeleteFolder({ externalChatId, discussionId, folderName: name }),
      ],
    );
  return (
    <ActionButton
      variant="secondaryAction"
      label="Manage"
      labelColor={mid}
      backgroundColor={darker}
      onPress={manage}
    />
  );
}
