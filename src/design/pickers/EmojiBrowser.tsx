import { useDeferredValue, useRef, useState } from 'react';
import { FontScale } from '@/core/config/constants';
import { emitEvent } from '@/core/state/eventBus';
import { useReactiveSettings } from '@/core/state/settings';
import type { EmojiRecord } from '@/core/state/settingsDefaults';
import { fold } from '@/core/texts/fold';
import { useFuse } from '@/core/texts/useFuse';
import { TextInput } from '@/platform/texts/TextInput';
import { useGoBack } from '../headers/useGoBack';
import { TABLET_MAX_WIDTH } from '../layout/SurfaceAwareContainer';
import { useWindowDimensions } from '../layout/useWindowDimensions';
import { Box } from '../primitives/Box';
import { Text } from '../primitives/Text';
import { FlatList } from '../scrolling/FlatList';
import { palette } from '../theme/palette';
import { borderRadii, spacing } from '../theme/tokens';
import { textVariants } from '../theme/variants';
import { EmojiButton } from './EmojiButton';
import { TabBar } from './EmojiTabBar';
import {
  charFromEmojiObject,
  EMOJI_CATEGORIES,
  type EmojiCategoryKey,
  sortedFilteredEmojis,
} from './emojiData';
import { addToEmojiHistory } from './emojiHistory';

const COLUMNS = 6;
const SEARCH_KEYS = ['short_names'];
const SEARCH_THRESHOLD = 0.5;
const MAX_MATCHES = 100;

export interface EmojiBrowserProps {
  showSearch?: boolean | undefined;
  condensed?: boolean | undefined;
  /** Leaves room below the last row. */
  bottomPadding?: number | undefined;
  /** Gets the picked emoji instead of the field that opened the screen. */
  onPress?: ((emoji: string) => void) | undefined;
}

export function EmojiBrowser({
  showSearch = false,
  condensed = false,
  bottomPadding,
  onPress,
}: EmojiBrowserProps) {
  const [search, setSearch] = useState('');
  const [category, setCategory] = useState<EmojiCategoryKey>('all');
  const [width, setWidth] = useState(Math.min(useWindowDimensions().width, TABLET_MAX_WIDTH));
  const emojis = useEmojiSubset(useDeferredValue(search), category);
  const grid = useRef<FlatList<EmojiRecord>>(null);
  const isDone = useRef(false);
  const goBack = useGoBack();
  const cellSize = width / COLUMNS;

  const pick = (emoji: EmojiRecord) => {
    const character = charFromEmojiObject(emoji);
    if (onPress) return onPress(character);
    if (isDone.current) return;
    isDone.current = true;
    addToEmojiHistory(emoji);
    emitEvent('selectEmoji', character);
    goBack();
  };
  const showCategory = (next: EmojiCategoryKey) => {
    grid.current?.scrollToOffset({ offset: 0, animated: false });
    setSearch('');
    setCategory(next);
  };

  return (
    <Box flex={1} backgroundColor="white">
      <Box
        flex={1}
        width="100%"
        maxWidth={TABLET_MAX_WIDTH}
        alignSelf="center"
        paddingVertical="s"
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      >
        <Box paddingHorizontal="s">
          <TabBar contentWidth={width - 2 * spacing.s} activeCategory={category} onPress={showCategory} />
        </Box>
        {showSearch ? (
          <Box paddingHorizontal="m">
            <Box paddingVertical={condensed ? 's' : 'l'} overflow="hidden">
              <TextInput
                accessibilityLabel="Search emoji"
                autoCorrect={false}
                onChangeText={setSearch}
                placeholder="Search..."
                placeholderTextColor={palette.placeholderTextColor}
                maxFontSizeMultiplier={FontScale.Point5}
                returnKeyType="done"
                style={{
                  ...textVariants.discussionMessageInput,
                  paddingHorizontal: spacing.s,
                  paddingVertical: spacing.xs,
                  backgroundColor: palette.greyLightest,
                  borderRadius: borderRadii.searchBar,
                }}
                value={search}
              />
            </Box>
            {condensed ? null : (
              <Text variant="display-s" color="grey">
                {search ? 'Search Results' : EMOJI_CATEGORIES[category].name}
              </Text>
            )}
          </Box>
        ) : null}
        <FlatList
          ref={grid}
          data={emojis}
          numColumns={COLUMNS}
          keyExtractor={(emoji) => emoji.unified}
          renderItem={({ item }) => <EmojiButton emoji={item} fontSize={cellSize} onPress={pick} />}
          getItemLayout={(_, index) => {
            const length = cellSize + spacing.xxs;
            return { length, offset: length * index, index };
          }}
          initialNumToRender={10}
          windowSize={5}
          removeClippedSubviews
          showsVerticalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode="on-drag"
          ListFooterComponent={bottomPadding ? <Box height={bottomPadding} /> : undefined}
        />
      </Box>
    </Box>
  );
}

/** "home" means a house before the shoes and telephones that have it somewhere in a name. */
function closestFirst(matches: readonly { item: EmojiRecord }[], search: string): EmojiRecord[] {
  const words = fold(search.trim()).replace(/\s+/g, '_');
  const begins = ({ short_names }: EmojiRecord) => short_names.some((name) => fold(name).startsWith(words));
  const emojis = matches.map(({ item }) => item);
  return [...emojis.filter(begins), ...emojis.filter((emoji) => !begins(emoji))];
}

function useEmojiSubset(search: string, category: EmojiCategoryKey): readonly EmojiRecord[] {
  const history = useReactiveSettings('emojiHistory');
  const fuse = useFuse(sortedFilteredEmojis, SEARCH_KEYS, SEARCH_THRESHOLD);
  if (search)
    return closestFirst(fuse.search(search, sortedFilteredEmojis.length), search).slice(0, MAX_MATCHES);
  if (category === 'history') return history;
  return category === 'all' ? sortedFilteredEmojis : EMOJI_CATEGORIES[category].subset;
}
