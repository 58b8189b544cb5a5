import { type NavigationProp, useNavigation } from '@react-navigation/native';
import type { Routes } from '@/core/navigation/routes';
import { Button } from '@/design/buttons/Button';
import { Icon } from '@/design/icons/Icon';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { avatarVariants } from '@/design/theme/variants';

const PLACEHOLDERS = [0, 1, 2, 3, 4];
const PLACEHOLDER_HEIGHT = 48;

/** Where the lists of the family would stand. */
export function AddFamilyColumn({ width }: { width: number }) {
  const navigation = useNavigation<NavigationProp<Routes>>();
  return (
    <Button
      variant="unstyled"
      width={width}
      accessibilityLabel="Add family"
      onPress={() => navigation.navigate('InviteStack', { screen: 'Invite' })}
    >
      <Box alignSelf="stretch" rowGap="xxs">
        <Box variant="basicRow" columnGap="xs" paddingBottom="m">
          <Icon name="UserSilhouette" size={avatarVariants.small.width} />
          <Text color="ctaPrimaryText">Add family</Text>
        </Box>
        {PLACEHOLDERS.map((place) => (
          <Box
            key={place}
            height={PLACEHOLDER_HEIGHT}
            backgroundColor="whiteDarkest"
            borderRadius="calendarScheduleItem"
          />
        ))}
      </Box>
    </Button>
  );
}
