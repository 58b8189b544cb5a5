import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useCanOpen } from '@/core/navigation/navigationHelpers';
import type { Routes } from '@/core/navigation/routes';
import { extractEmojiFromName } from '@/core/texts/emojiName';
import { useConfirmAction } from '@/design/menus/useConfirmAction';
import type { DiscussionListInfoFragment } from '@/graphql/operations.generated';
import { isOwnFolder, useArchiveFolder, useConfirmDeleteFolder } from './folderActions';

/** What a folder's tile offers on a long press or behind its three dots. */
export function useFolderActionsMenu() {
  const navigation = useNavigation<NavigationProp<Routes>>();
  const canOpen = useCanOpen();
  const [confirmAction] = useConfirmAction();
  const archiveFolder = useArchiveFolder();
  const [confirmDeleteFolder] = useConfirmDeleteFolder();

  const onPress = (folder: DiscussionListInfoFragment) => () => {
    const { id: discussionId, externalChatId } = folder;
    const { name } = extractEmojiFromName(folder.name ?? '');
    const isOwner = isOwnFolder(folder);
    const rows = [
      canOpen('InviteStack') && {
        label: 'Add family to folder',
        run: () =>
          navigation.navigate('InviteStack', {
            screen: 'Permissions',
            params: { externalChatId: externalChatId ?? undefined },
          }),
      },
      { label: 'Rearrange folders', run: () => navigation.navigate('RearrangeFolders') },
      {
        label: 'Archive folder',
        run: () => archiveFolder({ discussionId, archived: true }),
      },
      isOwner && {
        label: 'Delete folder',
        run: () =>
          confirmDeleteFolder({ externalChatId, discussionId, folderName: name, showArchiveOption: true }),
      },
    ].filter((row) => row !== false);
    confirmAction(
      {
        title: `${name} options`,
        options: rows.map(({ label }) => label),
        destructiveButtonIndex: isOwner ? rows.length - 1 : undefined,
      },
      rows.map(
        ({ run }) =>
          () =>
            void run(),
      ),
    );
  };
  return { onPress };
}
