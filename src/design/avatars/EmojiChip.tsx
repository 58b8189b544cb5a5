import { ACTIVITY_HEART_SUBSTITUTE_EMOJI, TARVO_LOGO_SUBSTITUTE_EMOJI } from '@/core/config/constants';
import { Icon } from '../icons/Icon';
import { Shape } from '../primitives/Shape';
import { Emoji } from '../text/Emoji';
import type { ColorInput } from '../theme/colorMaths';
import type { TextVariant } from '../theme/variants';

interface EmojiChipProps {
  emoji: string;
  backgroundColor?: ColorInput | undefined;
  size?: number;
  borderWidth?: number;
  textVariant?: TextVariant;
}

export function EmojiChip({
  emoji,
  backgroundColor,
  size = 40,
  borderWidth = 2,
  textVariant = 'display-m',
}: EmojiChipProps) {
  return (
    <Shape
      variant="circle"
      size={size}
      backgroundColor={backgroundColor}
      borderColor="white"
      borderWidth={borderWidth}
    >
      {emoji === TARVO_LOGO_SUBSTITUTE_EMOJI ? (
        <Icon name="TarvoLogoNoText" size={22} />
      ) : emoji === ACTIVITY_HEART_SUBSTITUTE_EMOJI ? (
        <Icon name="HeartFilled" size={20} />
      ) : (
        <Emoji variant={textVariant} allowFontScaling={false}>
          {emoji}
        </Emoji>
      )}
    </Shape>
  );
}
