import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useController, useFormContext } from 'react-hook-form';
import { useAllDiscussionUsers } from '@/core/data/useAllDiscussionUsers';
import { useCanOpen } from '@/core/navigation/navigationHelpers';
import type { Routes } from '@/core/navigation/routes';
import { FamilyAvatar } from '@/design/avatars/FamilyAvatar';
import { TouchableRow } from '@/design/buttons/TouchableRow';
import { usePeoplePicks } from '../folderReminder/usePeoplePicks';
import { FormFieldLabel } from './FormFieldLabel';

interface FamilyFieldProps {
  name: string;
  externalChatId?: string | undefined;
}

export function FamilyField({ name, externalChatId }: FamilyFieldProps) {
  const navigation = useNavigation<NavigationProp<Routes>>();
  const canOpen = useCanOpen();
  const { resetField } = useFormContext();
  const { field } = useController({ name });
  const userIds: string[] = field.value;
  const { allDiscussionUsers } = useAllDiscussionUsers();

  // That screen names one person at a time, who joins or leaves.
  const claimPicks = usePeoplePicks(([id]) => {
    if (!id) return;
    const others = userIds.filter((userId) => userId !== id);
    const changed = others.length < userIds.length ? others : [...userIds, id];
    // The members of a folder that exists are saved already.
    if (externalChatId) resetField(name, { defaultValue: changed });
    else field.onChange(changed);
  });
  const openPermissions = () => {
    claimPicks();
    navigation.navigate('InviteStack', {
      screen: 'Permissions',
      params: { externalChatId, selectedUserIds: userIds },
    });
  };
  return (
    <TouchableRow
      columnGap="s"
      disabled={!canOpen('InviteStack')}
      disabledOpacity={1}
      onPress={openPermissions}
    >
      <FormFieldLabel flex={1} label="Family" subText="Who can see and edit this folder" />
      <FamilyAvatar
        avatarOnly
        hasColor
        variant="medium"
        maxLength={4}
        marginVertical="none"
        borderWidth={1.5}
        borderColor="white"
        users={allDiscussionUsers.filter(({ id }) => userIds.includes(id))}
      />
    </TouchableRow>
  );
}
