import { memo } from 'react';
import { type DimensionValue, StyleSheet } from 'react-native';
import { FontScale } from '@/core/config/constants';
import { fromPTTimeToReadableString } from '@/core/dates/recipeTime';
import { Button } from '@/design/buttons/Button';
import type { ImageInput } from '@/design/images/imageSource';
import { RecipeCollectionHeaderImage } from '@/design/images/RecipeCollectionHeaderImage';
import { Box } from '@/design/primitives/Box';
import { type ComponentInput, renderPropsComponent } from '@/design/primitives/renderPropsComponent';
import { Text } from '@/design/primitives/Text';
import { type ColorInput, colorWithOpacity } from '@/design/theme/colorMaths';
import { textVariants } from '@/design/theme/variants';
import { growText } from '@/platform/texts/growText';
import { RecipeCardShadowContainer } from './RecipeCardShadowContainer';
import { RecipeFact } from './RecipeFact';

export const DEFAULT_RECIPE_CARD_WIDTH = 125;
export const DEFAULT_RECIPE_CARD_HEIGHT = 149;
export const DEFAULT_RECIPE_CARD_HEADER_IMAGE_HEIGHT = 83;

/** Short names get two lines, too: the pictures of all cards are then equally high. */
const { lineHeight = 0 } = growText({ lineHeight: textVariants['metadata-s'].lineHeight }, FontScale.Point2);

interface RecipeCardProps {
  name?: string | null | undefined;
  photoUrl?: string | null | undefined;
  /** Wins over the address. */
  imageSource?: ImageInput | undefined;
  servings?: string | null | undefined;
  totalTime?: string | null | undefined;
  background?: ColorInput | null | undefined;
  width?: DimensionValue;
  height?: DimensionValue;
  headerImageHeight?: DimensionValue;
  disabled?: boolean;
  onPress?: (() => void) | undefined;
  /** Lies over the darkened picture. */
  HeaderImageOverlayComponent?: ComponentInput;
}

/** The tile of one recipe. */
export const RecipeCard = memo(function RecipeCard({
  name,
  photoUrl,
  imageSource,
  servings,
  totalTime,
  background = 'white',
  width = DEFAULT_RECIPE_CARD_WIDTH,
  height = DEFAULT_RECIPE_CARD_HEIGHT,
  headerImageHeight = DEFAULT_RECIPE_CARD_HEADER_IMAGE_HEIGHT,
  disabled,
  onPress,
  HeaderImageOverlayComponent,
}: RecipeCardProps) {
  return (
    <Box width={width} height={height}>
      <RecipeCardShadowContainer>
        <Button
          flexGrow={1}
          backgroundColor="white"
          borderRadius="recipeCard"
          disabled={disabled || !onPress}
          disabledOpacity={1}
          onPress={onPress}
        >
          <Box style={StyleSheet.absoluteFill}>
            <Box height={headerImageHeight} flexShrink={1}>
              <RecipeCollectionHeaderImage
                variant="small"
                background={background}
                imageSource={imageSource}
                photoUrl={photoUrl}
                style={{ height: '100%' }}
              />
              {HeaderImageOverlayComponent && (
                <Box
                  style={[
                    StyleSheet.absoluteFill,
                    { backgroundColor: colorWithOpacity({ color: 'softBlack', opacity: 0.75 }) },
                  ]}
                >
                  {renderPropsComponent(HeaderImageOverlayComponent)}
                </Box>
              )}
            </Box>
            <Box flexGrow={1} justifyContent="space-between" padding="xs" rowGap="xxs">
              <Text
                variant="metadata-s"
                fontWeight="medium"
                numberOfLines={2}
                ellipsizeMode="tail"
                maxFontSizeMultiplier={FontScale.Point2}
                minHeight={2 * lineHeight}
              >
                {name}
              </Text>
              <Box variant="basicRow" justifyContent="space-between" columnGap="xxs">
                <RecipeFact icon="Timer" text={fromPTTimeToReadableString(totalTime).trim()} />
                <RecipeFact icon="PlateUtensils" text={servings} />
              </Box>
            </Box>
          </Box>
        </Button>
      </RecipeCardShadowContainer>
    </Box>
  );
});
