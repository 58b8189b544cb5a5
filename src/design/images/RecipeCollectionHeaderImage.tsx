import type { ImageStyle } from 'expo-image';
import type { StyleProp } from 'react-native';
import {
  type ColorInput,
  calculateTextColorFromBaseHexColor,
  hexColorFromThemeColor,
} from '@/design/theme/colorMaths';
import { palette } from '@/design/theme/palette';
import { pictures } from './assetImages';
import { Image } from './Image';
import type { ImageInput } from './imageSource';

interface RecipeCollectionHeaderImageProps {
  variant?: 'small' | 'large' | undefined;
  background?: ColorInput | null | undefined;
  /** Wins over the address. */
  imageSource?: ImageInput | undefined;
  photoUrl?: string | null | undefined;
  style?: StyleProp<ImageStyle>;
}

/** The picture of a recipe or recipe box. Without one, a pattern that shows on the colour. */
export function RecipeCollectionHeaderImage({
  variant = 'large',
  background,
  imageSource,
  photoUrl,
  style,
}: RecipeCollectionHeaderImageProps) {
  const backgroundColor = hexColorFromThemeColor(background ?? 'white');
  const isDark = calculateTextColorFromBaseHexColor(backgroundColor) === palette.white;
  const pattern = pictures[`recipe-collection/bg-pattern-${variant}-${isDark ? 'light' : 'dark'}`];
  return (
    <Image
      source={imageSource ?? (photoUrl ? { uri: photoUrl } : pattern)}
      fallbackImageSource={pattern}
      contentFit="cover"
      style={[{ backgroundColor, width: '100%' }, style]}
    />
  );
}
