import { ACTIVITY_HEART_SUBSTITUTE_EMOJI, TARVO_LOGO_SUBSTITUTE_EMOJI } from '@/app/config/constants';
import { Icon } from '@/shared/components/icons/Icon';
import { Shape } from '@/shared/components/primitives/Shape';
import { Emoji } from '@/shared/components/text/Emoji';
import type { ColorInput } from '@/shared/components/theme/colorMaths';
import type { TextVariant } from '@/shared/components/theme/variants';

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
