import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { showTab } from '@/core/navigation/navigationHelpers';
import type { Routes } from '@/core/navigation/routes';
import { emitEvent } from '@/core/state/eventBus';
import { getAvatarColorForId } from '@/core/state/settings';
import { Avatar } from '@/design/avatars/Avatar';
import { TextButton, touchMargin } from '@/design/buttons/TextButton';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { useConfirmLeaveFolder } from '@/features/folders/folderForm/useConfirmLeaveFolder';
import { SELECTED_USERS_EVENT } from '@/features/folders/folderReminder/usePeoplePicks';
import type { UserInfoFragment } from '@/graphql/operations.generated';
import { memberKind, memberLooks } from './folderMember';
import { useAddToFolder } from './useAddToFolder';
import { useConfirmRemoveFromFolder } from './useConfirmRemoveFromFolder';

interface MemberRowProps {
  user: Pick<UserInfoFragment, 'id' | 'firstName' | 'lastName' | 'avatarUrl'>;
  currentUserId: string | undefined;
  ownerId: string | undefined;
  memberIds: readonly string[];
  isFamilyProfile: boolean;
  /** Nothing for a folder that is still to be made. */
  discussionId: string | undefined;
}

/** Somebody of the family, and whether that person joins or leaves the folder. */
export function MemberRow({ user, discussionId, ...folder }: MemberRowProps) {
  const { externalChatId, selectedUserIds } = useRoute<RouteProp<Routes, 'Permissions'>>().params ?? {};
  const { id: userId, firstName, lastName, avatarUrl } = user;
  const [isSelected, setIsSelected] = useState(selectedUserIds?.includes(userId) ?? false);
  const [addToFolder, isAdding] = useAddToFolder();
  const [confirmRemoveFromFolder, isRemoving] = useConfirmRemoveFromFolder();
  const [confirmLeaveFolder, isLeaving] = useConfirmLeaveFolder();

  const hasFolder = externalChatId !== undefined;
  const kind = memberKind({ ...folder, userId, hasFolder, isSelected });
  const isBusy = isAdding || isRemoving || isLeaving;
  const { label, busyLabel, color } = memberLooks[kind];

  // The form beneath changes its own list by one person.
  const report = () => {
    if (selectedUserIds) emitEvent(SELECTED_USERS_EVENT, [userId]);
  };
  const press = () => {
    if (!hasFolder) {
      setIsSelected(kind === 'add');
      report();
    } else if (discussionId) {
      const request = { discussionId, userId, callback: report };
      if (kind === 'add') void addToFolder(request);
      if (kind === 'remove') confirmRemoveFromFolder(request);
      if (kind === 'leave')
        confirmLeaveFolder({ discussionId, externalChatId, callback: () => showTab('Folders') });
    }
  };
  return (
    <Box variant="basicRow" columnGap="s" paddingVertical="s">
      <Avatar
        variant="collaboratingUser"
        uri={avatarUrl}
        name={firstName}
        backgroundColor={getAvatarColorForId(userId)}
      />
      <Box flex={1}>
        <Text numberOfLines={1}>
          {[firstName, lastName, userId === folder.currentUserId && '(You)'].filter(Boolean).join(' ')}
        </Text>
      </Box>
      {label ? (
        <TextButton
          {...touchMargin}
          label={isBusy ? busyLabel : label}
          labelVariant="subtext"
          accessibilityLabel={`${label} ${firstName ?? ''}`.trim()}
          color={color}
          disabled={isBusy || kind === 'owner'}
          onPress={press}
        />
      ) : null}
    </Box>
  );
}
