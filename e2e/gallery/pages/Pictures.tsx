import { ScrollView } from 'react-native';
import { Avatar } from '@/design/avatars/Avatar';
import { FamilyAvatar } from '@/design/avatars/FamilyAvatar';
import { pictures } from '@/design/images/assetImages';
import { Image } from '@/design/images/Image';
import { ScreenWithBackground } from '@/design/images/ScreenWithBackground';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { avatarVariants } from '@/design/theme/variants';

const people = ['Ann', 'ben', 'Cleo', 'Dan', 'Eve'].map((firstName) => ({ id: firstName, firstName }));
const remote = new URLSearchParams(window.location.search).get('image');

export default function Pictures() {
  return (
    <ScrollView>
      <Box padding="m">
        <Box flexDirection="row" alignItems="center" flexWrap="wrap" gap="xs">
          {(Object.keys(avatarVariants) as (keyof typeof avatarVariants)[]).map((variant) => (
            <Avatar key={variant} variant={variant} name={variant} backgroundColor="crystalBlue" />
          ))}
          <Avatar
            variant="large"
            name="Ann"
            uri={remote ?? '/missing.png'}
            selected
            overlayIcon="CameraFilled"
          />
          <Avatar variant="large" name="Ann" inactive />
        </Box>
        <FamilyAvatar
          users={people}
          maxLength={3}
          variant="small"
          hasColor
          borderWidth={1.5}
          borderColor="white"
        />
        <FamilyAvatar users={people.slice(0, 1)} />
        <FamilyAvatar emptyText="Nobody yet" />
        <FamilyAvatar users={people} avatarOnly variant="medium" />
      </Box>
      <ScreenWithBackground variant="purple" style={{ height: 160, padding: 20 }}>
        <Text variant="display-xxl">Over the gradient</Text>
      </ScreenWithBackground>
      <Box flexDirection="row" flexWrap="wrap" backgroundColor="almondLight">
        {Object.entries(pictures).map(([name, picture]) => (
          <Image
            key={name}
            source={picture}
            contentFit="contain"
            style={{ width: 120, height: 90, margin: 4 }}
          />
        ))}
      </Box>
    </ScrollView>
  );
}
