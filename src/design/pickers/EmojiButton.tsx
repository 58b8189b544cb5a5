import { memo } from 'react';
import type { EmojiRecord } from '@/core/state/settingsDefaults';
import { Button } from '../buttons/Button';
import { Emoji } from '../text/Emoji';
import { spacing } from '../theme/tokens';
import { charFromEmojiObject } from './emojiData';

interface EmojiButtonProps {
  emoji: EmojiRecord;
  /** The width of the cell, from which the size of the glyph follows. */
  fontSize: number;
  onPress: (emoji: EmojiRecord) => void;
}

export const EmojiButton = memo(function EmojiButton({ emoji, fontSize, onPress }: EmojiButtonProps) {
  const height = fontSize - spacing.xxs;
  return (
    <Button margin="xxs" accessibilityLabel={emoji.name} onPress={() => onPress(emoji)}>
      <Emoji
        allowFontScaling={false}
        width={fontSize - 2 * spacing.xxs}
        height={height}
        lineHeight={height}
        fontSize={fontSize - 7 * spacing.xxs}
        textAlign="center"
      >
        {charFromEmojiObject(emoji)}
      </Emoji>
    </Button>
  );
});
