import { useAllDiscussionUsers } from '@/core/data/useAllDiscussionUsers';
import { useCurrentUser } from '@/core/data/useCurrentUser';
import { FamilyAvatar } from '@/design/avatars/FamilyAvatar';
import { useSurfaceAwareGutters } from '@/design/layout/useSurfaceAwareGutters';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';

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
