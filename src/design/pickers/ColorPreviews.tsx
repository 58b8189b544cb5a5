import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { FOLDER_COLOR_CHIP_HEIGHT, FOLDER_TILE_RATIO } from '@/core/config/constants';
import { Button } from '../buttons/Button';
import { Box } from '../primitives/Box';
import { Text } from '../primitives/Text';
import { Emoji } from '../text/Emoji';
import { calculateColorShades, textColorProp } from '../theme/colorMaths';

interface PreviewProps {
  /** Follows the finger. */
  baseColor: SharedValue<string>;
  /** The same colour, a moment later. */
  color: string;
  height: number;
}

export function FolderTile({
  baseColor,
  color,
  height,
  emoji,
}: PreviewProps & { emoji?: string | undefined }) {
  const strip = useAnimatedStyle(() => ({ backgroundColor: baseColor.get() }));
  const shades = calculateColorShades(color);
  return (
    <Box flex={8} height={height}>
      <Button
        height="100%"
        borderRadius="folder"
        alignItems="stretch"
        disableFeedback
        accessible={false}
        tabIndex={-1}
      >
        <Box flex={1} alignSelf="stretch">
          <Animated.View style={[{ height: FOLDER_COLOR_CHIP_HEIGHT / FOLDER_TILE_RATIO }, strip]} />
          <Box flex={1} alignItems="flex-start" paddingHorizontal="s" style={{ backgroundColor: shades[1] }}>
            <Emoji variant="headline-xxl" marginTop="negative-xl" allowFontScaling={false}>
              {emoji}
            </Emoji>
            <Text
              fontWeight="medium"
              marginVertical="xxs"
              numberOfLines={1}
              flexShrink={1}
              {...textColorProp(shades[3])}
            >
              My folder
            </Text>
          </Box>
        </Box>
      </Button>
    </Box>
  );
}

export function CalendarItem({ color, height }: Omit<PreviewProps, 'baseColor'>) {
  const shades = calculateColorShades(color, true);
  const textColor = textColorProp(shades[3]);
  return (
    <Box
      flex={7}
      height={height}
      alignSelf="flex-start"
      borderWidth={1}
      borderRadius="folder"
      padding="s"
      style={{ backgroundColor: shades[1], borderColor: shades[3] }}
    >
      <Box variant="basicRow">
        <Emoji variant="metadata-s" fontSize={14}>
          🌮
        </Emoji>
        <Text fontWeight="medium" numberOfLines={1} flexShrink={1} marginLeft="xxs" {...textColor}>
          Taco Tuesday!
        </Text>
      </Box>
      <Text variant="microtext" numberOfLines={1} lineHeight={18} {...textColor}>
        4:00-8:30pm
      </Text>
    </Box>
  );
}
