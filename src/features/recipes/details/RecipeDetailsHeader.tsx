import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BackButton } from '@/design/headers/BackButton';
import { IconButton } from '@/design/headers/IconButton';
import { PillButtonWithOpacity } from '@/design/headers/PillButtonWithOpacity';
import { getAspectHeightFromWidth } from '@/design/images/aspectRatio';
import { RecipeCollectionHeaderImage } from '@/design/images/RecipeCollectionHeaderImage';
import { useSurface } from '@/design/layout/useSurface';
import { useWindowDimensions } from '@/design/layout/useWindowDimensions';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import type { ColorInput } from '@/design/theme/colorMaths';

/** On a phone that is held sideways the recipe needs the room more than its photo. */
const HEIGHT_BELOW_PHOTO = 400;
/** Holds the buttons. */
const MIN_PHOTO_HEIGHT = 68;

interface RecipeDetailsHeaderProps {
  background: ColorInput | null | undefined;
  name: string | null | undefined;
  photoUrl: string | null | undefined;
  /** Draws the buttons over the photo; a modal has its own above it. */
  hasButtons?: boolean;
  optionsLabel?: string;
  onPressOptions?: (() => void) | undefined;
  onPressShop?: (() => void) | undefined;
}

/** The recipe's photo and name. */
export function RecipeDetailsHeader({
  background,
  name,
  photoUrl,
  hasButtons = false,
  optionsLabel = 'Options',
  onPressOptions,
  onPressShop,
}: RecipeDetailsHeaderProps) {
  const window = useWindowDimensions();
  const { Surface } = useSurface();
  const { top } = useSafeAreaInsets();
  const ratio = Surface.select({ phone: '16:9', tabletPortrait: '2:1', tabletLandscape: '4:1' } as const);
  const photoHeight = Math.min(
    getAspectHeightFromWidth(window.width, ratio),
    Math.max(window.height - HEIGHT_BELOW_PHOTO, MIN_PHOTO_HEIGHT),
  );
  return (
    <Box backgroundColor="white">
      <RecipeCollectionHeaderImage
        variant="large"
        background={background || 'white'}
        photoUrl={photoUrl}
        style={{ width: window.width, height: photoHeight }}
      />
      {hasButtons && (
        <Box
          variant="basicRow"
          position="absolute"
          left={0}
          right={0}
          justifyContent="space-between"
          padding="m"
          style={{ top }}
        >
          <BackButton useGoBack backgroundColor="white" opacity={1} />
          <Box variant="basicRow" columnGap="s">
            {onPressShop && (
              <IconButton
                icon="ShoppingBasketPlus"
                accessibilityLabel="Add to a shopping list"
                size={20}
                backgroundColor="white"
                opacity={1}
                onPress={onPressShop}
              />
            )}
            {onPressOptions && (
              <PillButtonWithOpacity
                label={optionsLabel}
                labelVariant="button-s"
                backgroundColor="white"
                backgroundOpacity={1}
                onPress={onPressOptions}
              />
            )}
          </Box>
        </Box>
      )}
      <Text role="heading" variant="display-xl" fontWeight="medium" margin="xl">
        {name || ' '}
      </Text>
    </Box>
  );
}
