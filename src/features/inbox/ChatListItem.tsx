import { EmojiChip } from '@/design/avatars/EmojiChip';
import { TouchableRow } from '@/design/buttons/TouchableRow';
import { UnreadDot } from '@/design/icons/UnreadDot';
import { useSurfaceAwareGutters } from '@/design/layout/useSurfaceAwareGutters';
import { Box } from '@/design/primitives/Box';
import { type ComponentInput, renderPropsComponent } from '@/design/primitives/renderPropsComponent';
import { Text } from '@/design/primitives/Text';
import { EMOJI_CHIP_SIZE } from './sizes';

interface ChatListItemProps {
  emoji: string;
  name: string;
  background: string | null | undefined;
  /** The second line. */
  text?: string | null | undefined;
  /** What stands in place of the second line. */
  TextComponent?: ComponentInput;
  unread: boolean;
  onPress: () => void;
}

/** One row of the Inbox. */
export function ChatListItem({
  emoji,
  name,
  background,
  text,
  TextComponent,
  unread,
  onPress,
}: ChatListItemProps) {
  const gutter = useSurfaceAwareGutters();
  return (
    <TouchableRow showChevron columnGap="s" paddingHorizontal={gutter} paddingVertical="xs" onPress={onPress}>
      <EmojiChip
        emoji={emoji}
        size={EMOJI_CHIP_SIZE}
        borderWidth={0}
        backgroundColor={background ?? 'almondLight'}
        textVariant="headline-m"
      />
      <Box flex={1}>
        <Text fontWeight={unread ? 'bold' : 'medium'} numberOfLines={1}>
          {name}
        </Text>
        {text ? (
          <Text variant="microtext" fontWeight={unread ? 'medium' : 'normal'} numberOfLines={1}>
            {text}
          </Text>
        ) : (
          renderPropsComponent(TextComponent)
        )}
      </Box>
      <Box role={unread ? 'img' : undefined} accessibilityLabel={unread ? 'Unread' : undefined}>
        <UnreadDot size={10} backgroundColor={unread ? 'pinkRed' : 'none'} borderWidth={unread ? 1 : 0} />
      </Box>
    </TouchableRow>
  );
}
