import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useAllDiscussionUsers } from '@/core/data/useAllDiscussionUsers';
import { useCurrentUser } from '@/core/data/useCurrentUser';
import type { Routes } from '@/core/navigation/routes';
import { FamilyAvatar } from '@/design/avatars/FamilyAvatar';
import { TouchableRow } from '@/design/buttons/TouchableRow';
import { useSurfaceAwareGutters } from '@/design/layout/useSurfaceAwareGutters';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';

const MAX_AVATARS = 6;

/** Who is signed in, and with whom; leads to the whole family. */
export function SettingsDrawerHeader({ onPressCloseDrawer }: { onPressCloseDrawer: () => void }) {
  const navigation = useNavigation<NavigationProp<Routes>>();
  const gutter = useSurfaceAwareGutters();
  const { currentUser } = useCurrentUser();
  const { allDiscussionUsers, isLoading } = useAllDiscussionUsers();
  const openFamily = () => {
    navigation.navigate('SettingsStack', { screen: 'Family' });
    onPressCloseDrawer();
  };
  return (
    <TouchableRow paddingHorizontal={gutter} columnGap="s" disableFeedback onPress={openFamily}>
      <FamilyAvatar
        variant="medium"
        users={allDiscussionUsers.toReversed()}
        maxLength={MAX_AVATARS}
        avatarOnly
        renderSpacer
        hasColor
        borderWidth={1.5}
        borderColor="white"
      />
      {/* The faces would push the name aside. */}
      <Box flex={1} opacity={isLoading ? 0 : 1}>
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
    </TouchableRow>
  );
}
