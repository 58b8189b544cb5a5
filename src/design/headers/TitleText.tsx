import { FontScale } from '@/core/config/constants';
import { Button } from '../buttons/Button';
import { Box } from '../primitives/Box';
import { Text, type TextProps } from '../primitives/Text';
import { Emoji } from '../text/Emoji';
import { type ColorInput, textColorProp } from '../theme/colorMaths';
import type { SpacingName } from '../theme/styleInputs';
import { useGoBack } from './useGoBack';

export interface TitleTextProps extends Omit<TextProps, 'onPress' | 'children'> {
  title?: string | null | undefined;
  emoji?: string | null | undefined;
  textColor?: ColorInput | undefined;
  textMarginTop?: SpacingName | undefined;
  useGoBack?: boolean | undefined;
  onPress?: (() => void) | undefined;
}

export function TitleText({
  title,
  emoji,
  textColor,
  textMarginTop,
  useGoBack: isBack = false,
  onPress,
  ...props
}: TitleTextProps) {
  const goBack = useGoBack();
  const isPressable = isBack || onPress !== undefined;
  const content = (
    <Box flex={1} alignSelf="stretch" flexDirection="row" alignItems="center" justifyContent="center">
      {emoji ? <Emoji variant="default">{emoji} </Emoji> : null}
      <Text
        role={isPressable ? undefined : 'heading'}
        flexShrink={1}
        numberOfLines={1}
        maxFontSizeMultiplier={FontScale.Point1}
        ellipsizeMode="tail"
        fontWeight="bold"
        textAlign="center"
        marginTop={textMarginTop}
        {...props}
        {...(textColor ? textColorProp(textColor) : undefined)}
      >
        {title}
      </Text>
    </Box>
  );
  if (!isPressable) return content;
  const handlePress = () => {
    if (isBack) goBack();
    onPress?.();
  };
  return (
    <Box role="heading" flex={1} alignSelf="stretch">
      <Button flex={1} alignSelf="stretch" onPress={handlePress}>
        {content}
      </Button>
    </Box>
  );
}
