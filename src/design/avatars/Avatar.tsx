import { type GlyphName, Icon } from '../icons/Icon';
import { Image } from '../images/Image';
import { Box } from '../primitives/Box';
import { Text } from '../primitives/Text';
import { type ColorInput, hexColorFromThemeColor } from '../theme/colorMaths';
import { borderRadii } from '../theme/tokens';
import { type AvatarVariant, avatarVariants, type TextVariant } from '../theme/variants';

export interface AvatarProps {
  variant?: AvatarVariant | undefined;
  /** Without a picture the avatar shows the first letter of the name. */
  uri?: string | null | undefined;
  name?: string | null | undefined;
  showFullName?: boolean | undefined;
  backgroundColor?: ColorInput | undefined;
  textColor?: ColorInput | undefined;
  textVariant?: TextVariant | undefined;
  borderWidth?: number | undefined;
  borderColor?: ColorInput | undefined;
  selected?: boolean | undefined;
  inactive?: boolean | undefined;
  overlayIcon?: GlyphName | undefined;
  left?: number | undefined;
  top?: number | undefined;
}

const textVariantsByWidth: Record<number, TextVariant> = {
  20: 'microtext',
  24: 'metadata-s',
  26: 'metadata-s',
  28: 'metadata-s',
  30: 'metadata-m',
  36: 'metadata-m-xtall',
  72: 'display-xl',
  100: 'display-xxl',
};

export function Avatar({
  variant = 'defaults',
  uri,
  name,
  showFullName = false,
  backgroundColor = 'almondDarkest',
  textColor = 'white',
  textVariant,
  borderWidth,
  borderColor,
  selected = false,
  inactive = false,
  overlayIcon,
  left = 0,
  top = 0,
}: AvatarProps) {
  const { width, height, borderRadius } = avatarVariants[variant];
  const label = name || '?';
  const border = { borderWidth, borderColor: hexColorFromThemeColor(borderColor) };
  const shape = { width, height, borderRadius: borderRadii[borderRadius] };
  // A dark disc would show around the picture, and in its place until it is loaded.
  const disc = hexColorFromThemeColor(uri ? 'greyLighter' : backgroundColor);
  return (
    <Box
      alignItems="center"
      justifyContent="center"
      overflow="hidden"
      opacity={inactive ? 0.3 : 1}
      style={[shape, border, { left, top, backgroundColor: disc }]}
    >
      {uri ? (
        <>
          <Image
            key={uri}
            source={{ uri }}
            accessibilityLabel={label}
            style={[
              shape,
              selected ? { borderWidth: 2, borderColor: hexColorFromThemeColor('sand') } : border,
            ]}
          />
          {overlayIcon && (
            <Box
              position="absolute"
              alignItems="center"
              justifyContent="center"
              width={width}
              height={height}
            >
              <Icon name={overlayIcon} color="white" size={24} />
            </Box>
          )}
        </>
      ) : (
        <Text
          variant={textVariant ?? textVariantsByWidth[width] ?? 'display-s'}
          fontWeight="medium"
          hexColor={hexColorFromThemeColor(textColor)}
          maxFontSizeMultiplier={1}
          numberOfLines={1}
        >
          {showFullName ? label : [...label][0]?.toUpperCase()}
        </Text>
      )}
    </Box>
  );
}
