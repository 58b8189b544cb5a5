import { useAllDiscussionUsers } from '@/app/data/useAllDiscussionUsers';
import { useCurrentUser } from '@/app/data/useCurrentUser';
import { FamilyAvatar } from '@/shared/components/avatars/FamilyAvatar';
import { useSurfaceAwareGutters } from '@/shared/components/layout/useSurfaceAwareGutters';
import { Box } from '@/shared/components/primitives/Box';
import { Text } from '@/shared/components/primitives/Text';

const MAX_AVATARS = 6;

export function SettingsDrawerHeader() {
  const gutter = useSurfaceAwareGutters();
  const { currentUser } = useCurrentUser();
  const { allDiscussionUsers } = useAllDiscussionUsers();
  return (
    <Box variant="basicRow" paddingHorizontal={gutter} columnGap="s">
      <FamilyAvatar
        variant="medium"
        users={allDiscussionUsers.toReversed()}
        maxLength={MAX_AVATARS}
        avatarOnly
        hasColor
        borderWidth={1.5}
        borderColor="white"
      />
      <Box flex={1}>
        <Text fontWeight="bold" numberOfLines={1} ellipsizeMode="tail">
          {currentUser?.firstName}
        </Text>
        <Text
          variant="metadata-m"
          numberOfLines={1}
          ellipsizeMode="tail"
          color={currentUser?.email ? 'primary' : 'ctaPrimaryText'}
        >
          {currentUser?.email || 'Add email'}
        </Text>
      </Box>
    </Box>
  );
}
