import { type NavigationProp, useNavigation } from '@react-navigation/native';
import type { Routes } from '@/core/navigation/routes';
import { CollaboratorItem } from './CollaboratorItem';
import { type FamilyMember, getDisplayInfo } from './displayInfo';

interface UserItemProps {
  user: FamilyMember;
  avatarColor: string;
}

/** Somebody of the family; leads to what can be changed about them. */
export function UserItem({ user, avatarColor }: UserItemProps) {
  const navigation = useNavigation<NavigationProp<Routes>>();
  const open = () => {
    const { id } = user;
    if (!('sharedDiscussions' in user)) navigation.navigate('EditProfile');
    else navigation.navigate(user.profileOnly ? 'EditFamilyMemberProfile' : 'FamilyMemberDetails', { id });
  };
  return (
    <CollaboratorItem
      {...getDisplayInfo(user)}
      avatarUrl={user.avatarUrl}
      avatarColor={avatarColor}
      showChevron
      onPress={open}
    />
  );
}
