import { type ReactElement, useState } from 'react';
import { asksFirst, errorSentence } from '@/core/data/errors';
import { useCurrentUser } from '@/core/data/useCurrentUser';
import { sendError } from '@/core/reporting/crashReporter';
import { extractEmojiFromName } from '@/core/texts/emojiName';
import { TextButton, touchMargin } from '@/design/buttons/TextButton';
import { useConfirmAction } from '@/design/menus/useConfirmAction';
import { ActivityIndicator } from '@/design/primitives/ActivityIndicator';
import { spacing } from '@/design/theme/tokens';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import { useDiscussionList } from '@/features/folders/data/useDiscussionList';
import { FolderSelectItem } from '@/features/folders/FolderSelectItem';
import { FolderList, type ListedFolder } from './FolderList';
import { memberKind, memberLooks } from './folderMember';
import { processSharedFolders } from './sharedFolders';
import { useDiscussionUser } from './useDiscussionUser';
import { useFamilyProfileIds } from './useFamilyProfileIds';

interface ManageUserFolderPermissionsProps {
  /** Of the member. */
  id: string;
  scrollEnabled?: boolean;
  ListHeaderComponent?: ReactElement;
}

/** The user's folders, each with a button that gives it to a member or takes it away at once. */
export function ManageUserFolderPermissions({
  id,
  scrollEnabled,
  ListHeaderComponent,
}: ManageUserFolderPermissionsProps) {
  const { currentUser } = useCurrentUser();
  const profileIds = useFamilyProfileIds();
  const folders = useDiscussionList();
  const { discussionUser, loading, addToFolder, removeFromFolder } = useDiscussionUser(id);
  const [busyIds, setBusyIds] = useState<readonly string[]>([]);
  const sayNotSaved = useNotSavedNotice();
  const [confirmAction] = useConfirmAction();

  const change = async (folderId: string, send: () => Promise<unknown>) => {
    setBusyIds((ids) => [...ids, folderId]);
    try {
      await send();
    } catch (error) {
      if (asksFirst(error)) askToRemove(folderId, errorSentence(error));
      else {
        sendError(error);
        sayNotSaved(error);
      }
    }
    setBusyIds((ids) => ids.filter((other) => other !== folderId));
  };
  const remove = (folderId: string, isAsked = false) =>
    change(folderId, () => removeFromFolder(folderId, isAsked));
  const askToRemove = (folderId: string, title: string) =>
    confirmAction({ title, options: [`Remove ${discussionUser?.firstName}`], destructiveButtonIndex: 0 }, [
      () => void remove(folderId, true),
    ]);

  const renderButton = ({ id: folderId, name, owner, users }: ListedFolder) => {
    const kind = memberKind({
      userId: id,
      currentUserId: currentUser?.id,
      ownerId: owner?.id,
      memberIds: users?.map((user) => user.id) ?? [],
      hasFolder: true,
      isSelected: false,
      isFamilyProfile: profileIds.includes(id),
    });
    const { label, color } = memberLooks[kind];
    const isBusy = busyIds.includes(folderId);
    if (!label) return undefined;
    return (
      <TextButton
        {...touchMargin}
        label={isBusy ? 'Loading...' : label}
        accessibilityLabel={`${label}: ${extractEmojiFromName(name ?? '').name}`}
        color={kind === 'add' ? 'ctaPrimaryText' : color}
        disabled={isBusy || kind === 'owner'}
        onPress={() => (kind === 'add' ? change(folderId, () => addToFolder(folderId)) : remove(folderId))}
      />
    );
  };

  if (!discussionUser) return loading ? <ActivityIndicator size="large" /> : null;
  return (
    <FolderList
      folders={folders}
      rows={processSharedFolders(folders.discussions, id).map(({ discussion }) => discussion)}
      renderRow={(folder) => (
        <FolderSelectItem discussion={folder} RightAlignedComponent={renderButton(folder)} />
      )}
      scrollEnabled={scrollEnabled}
      ListHeaderComponent={ListHeaderComponent}
      paddingBottom={spacing.m}
    />
  );
}
