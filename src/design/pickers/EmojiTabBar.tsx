import { Button } from '../buttons/Button';
import { Box } from '../primitives/Box';
import { Emoji } from '../text/Emoji';
import { spacing } from '../theme/tokens';
import { textVariants } from '../theme/variants';
import { EMOJI_CATEGORIES, type EmojiCategoryKey } from './emojiData';

const categories = Object.entries(EMOJI_CATEGORIES);

interface TabBarProps {
  contentWidth: number;
  activeCategory: EmojiCategoryKey;
  onPress: (category: EmojiCategoryKey) => void;
}

export function TabBar({ contentWidth, activeCategory, onPress }: TabBarProps) {
  const size = contentWidth / categories.length;
  return (
    <Box variant="basicRow" accessibilityRole="tablist">
      {categories.map(([key, { name, symbol }]) => (
        <Button
          key={key}
          variant="navigationBarItem"
          accessibilityRole="tab"
          accessibilityLabel={name}
          aria-selected={key === activeCategory}
          flex={1}
          borderBottomWidth={2}
          borderBottomColor={key === activeCategory ? 'blue' : 'none'}
          onPress={() => onPress(key as EmojiCategoryKey)}
        >
          <Emoji
            allowFontScaling={false}
            fontSize={Math.max(size - 7 * spacing.xxs, textVariants.default.fontSize)}
            lineHeight={size}
          >
            {symbol}
          </Emoji>
        </Button>
      ))}
    </Box>
  );
}
