import { LinearGradient } from 'expo-linear-gradient';
import { Button } from '@/design/buttons/Button';
import { ImageBackground } from '@/design/images/ImageBackground';
import { Box } from '@/design/primitives/Box';
import { Shape } from '@/design/primitives/Shape';
import { Text } from '@/design/primitives/Text';
import { colorWithOpacity } from '@/design/theme/colorMaths';
import type { TarvoUpdateListItemInfoFragment } from '@/graphql/operations.generated';
import { UPDATE_TILE_SIZE } from '../sizes';

interface TarvoUpdateTileProps {
  item: TarvoUpdateListItemInfoFragment;
  onPress: () => void;
}

const square = { width: UPDATE_TILE_SIZE, height: UPDATE_TILE_SIZE };
const shade = (opacity: number) => colorWithOpacity({ color: 'softBlack', opacity });

/** Lets the title be read on any picture. */
const GradientOverlay = () => (
  <LinearGradient
    colors={[shade(0), shade(0.9)]}
    style={{ position: 'absolute', bottom: 0, width: UPDATE_TILE_SIZE, height: UPDATE_TILE_SIZE / 1.2 }}
  />
);

const NewPill = () => (
  <Box position="absolute" left={8} top={12}>
    <Box variant="pill" backgroundColor="primary">
      <Text variant="microtext" color="white" fontWeight="bold" paddingHorizontal="xxs">
        New!
      </Text>
    </Box>
  </Box>
);

export function TarvoUpdateTile({ item, onPress }: TarvoUpdateTileProps) {
  const { title, titleImage, new: isNew } = item;
  return (
    <Box paddingTop="xxs">
      <Button
        variant="default"
        {...square}
        borderRadius="updateTile"
        backgroundColor="almondLight"
        accessibilityLabel={isNew ? `${title}, new` : (title ?? undefined)}
        onPress={onPress}
      >
        <ImageBackground source={{ uri: titleImage }} contentFit="cover" style={square}>
          <GradientOverlay />
          {isNew && <NewPill />}
          <Box position="absolute" bottom={0} padding="xs">
            <Text color="white" fontWeight="bold">
              {title}
            </Text>
          </Box>
        </ImageBackground>
      </Button>
      {isNew && (
        <Box position="absolute" top={0} right={-5} pointerEvents="none">
          <Shape variant="circle" size={15} backgroundColor="red" borderColor="white" borderWidth={3} />
        </Box>
      )}
    </Box>
  );
}
