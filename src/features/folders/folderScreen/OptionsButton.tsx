import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { showTab, useCanOpen } from '@/core/navigation/navigationHelpers';
import type { Routes } from '@/core/navigation/routes';
import { extractEmojiFromName } from '@/core/texts/emojiName';
import { EllipsisButton } from '@/design/headers/EllipsisButton';
import { OptionsPopover, type PopoverOption } from '@/design/menus/OptionsPopover';
import { useDiscussionQuery } from '@/graphql/operations.generated';
import { isOwnFolder, useArchiveFolder, useConfirmDeleteFolder } from '../data/folderActions';
import { useDiscussionByExternalChatId } from '../data/folderLookups';
import { useCanLeaveFolder } from '../folderForm/useCanLeaveFolder';
import { useConfirmLeaveFolder } from '../folderForm/useConfirmLeaveFolder';
import { useFolderShades } from './useFolderShades';
import { useOpenFolderSettings } from './useOpenFolderSettings';

function FolderEllipsis({ onPress }: { onPress: () => void }) {
  const { highlight } = useFolderShades();
  return (
    <EllipsisButton
      accessibilityLabel="Folder options"
      size={7.5}
      spacing="xxxs"
      filled={false}
      color={highlight}
      onPress={onPress}
    />
  );
}

const backOutOfFolder = () => showTab('Folders');

/** The menu of the folder on screen. */
export function OptionsButton() {
  const navigation = useNavigation<NavigationProp<Routes>>();
  const canOpen = useCanOpen();
  const openSettings = useOpenFolderSettings();
  const archiveFolder = useArchiveFolder();
  const [confirmLeaveFolder] = useConfirmLeaveFolder();
  const [confirmDeleteFolder] = useConfirmDeleteFolder();
  const { discussion, externalChatId } = useDiscussionByExternalChatId();
  const { data } = useDiscussionQuery({ variables: { id: discussion?.id ?? '' }, skip: !discussion });
  const canLeave = useCanLeaveFolder(data?.discussion?.users);
  if (!discussion || !externalChatId) return null;

  const { id: discussionId, name } = discussion;
  const request = { discussionId, callback: backOutOfFolder };
  const confirmDelete = () =>
    confirmDeleteFolder({
      ...request,
      externalChatId,
      folderName: extractEmojiFromName(name ?? '').name,
      showArchiveOption: true,
    });

  const inside: PopoverOption[] = [
    { label: 'Add subfolder', onPress: () => navigation.navigate('RearrangeTools', { externalChatId }) },
  ];
  if (canOpen('ChatNavigator'))
    inside.push({
      label: 'Open chat',
      onPress: () => navigation.navigate('ChatNavigator', { externalChatId }),
    });
  const away: PopoverOption[] = [
    {
      label: 'Archive folder',
      onPress: () => void archiveFolder({ ...request, archived: true }),
    },
  ];
  if (canLeave)
    away.push({
      label: 'Leave folder',
      destructive: true,
      onPress: () => confirmLeaveFolder({ ...request, externalChatId }),
    });
  if (isOwnFolder(discussion))
    away.push({ label: 'Delete folder', destructive: true, onPress: confirmDelete });
  const options = [...inside, ...away];
  if (openSettings) options.push({ label: 'Settings', onPress: openSettings });

  return (
    <OptionsPopover
      ActivationButton={FolderEllipsis}
      options={options}
      separatorIndices={[inside.length - 1, inside.length + away.length - 1]}
    />
  );
}
