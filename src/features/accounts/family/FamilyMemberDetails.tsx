import { type RouteProp, useRoute } from '@react-navigation/native';
import type { Routes } from '@/core/navigation/routes';
import { getAvatarColorForId } from '@/core/state/settings';
import { BackHeader } from '@/design/headers/BackHeader';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import type { DiscussionUserInfoFragment } from '@/graphql/operations.generated';
import { ManageUserFolderPermissions } from '../permissions/ManageUserFolderPermissions';
import { fullName } from './displayInfo';
import { PersonAvatar } from './PersonAvatar';
import { SharedFoldersHeader } from './SharedFoldersHeader';
import { useShownMember } from './useShownMember';

const header = <BackHeader />;

/** Which folders somebody with an account of their own can see. */
export function FamilyMemberDetails() {
  useScreenHeader(header);
  const { id } = useRoute<RouteProp<Routes, 'FamilyMemberDetails'>>().params;
  const member = useShownMember(id);
  return (
    <ManageUserFolderPermissions
      id={id}
      ListHeaderComponent={
        <>
          {member && <UserDetailsHeader member={member} />}
          <SharedFoldersHeader subtext="Manage folders this person can see and edit" />
        </>
      }
    />
  );
}

function UserDetailsHeader({ member }: { member: DiscussionUserInfoFragment }) {
  const name = fullName(member);
  return (
    <Box alignItems="center" paddingHorizontal="l">
      <PersonAvatar
        variant="large"
        uri={member.avatarUrl}
        name={name}
        backgroundColor={getAvatarColorForId(member.id)}
      />
      <Text role="heading" variant="headline-m" fontWeight="bold" textAlign="center" marginTop="l">
        {name}
      </Text>
    </Box>
  );
}
