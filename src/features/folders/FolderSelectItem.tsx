import { extractEmojiFromName } from '@/core/texts/emojiName';
import { EmojiChip } from '@/design/avatars/EmojiChip';
import { TouchableRow } from '@/design/buttons/TouchableRow';
import { useSurfaceAwareGutters } from '@/design/layout/useSurfaceAwareGutters';
import { Box } from '@/design/primitives/Box';
import { type ComponentInput, renderPropsComponent } from '@/design/primitives/renderPropsComponent';
import { Text } from '@/design/primitives/Text';

interface FolderSelectItemProps {
  discussion: {
    name: string | null;
    background?: string | null;
    items?: { totalCount: number | null } | null;
  };
  onPress?: (() => void) | undefined;
  /** For a row that is ticked by a press. */
  selected?: boolean;
  RightAlignedComponent?: ComponentInput;
  showChevron?: boolean;
  showLoadingIndicator?: boolean;
}

export function FolderSelectItem({
  discussion,
  onPress,
  selected,
  RightAlignedComponent,
  showChevron,
  showLoadingIndicator,
}: FolderSelectItemProps) {
  const gutter = useSurfaceAwareGutters();
  const { emoji, name } = extractEmojiFromName(discussion.name ?? '');
  const toolCount = discussion.items?.totalCount;
  const content = (
    <>
      <EmojiChip emoji={emoji} backgroundColor={discussion.background || 'almond'} />
      <Box flex={1}>
        <Text numberOfLines={1} ellipsizeMode="tail">
          {name}
        </Text>
        {toolCount != null && (
          <Text variant="metadata-m" color="grey">
            {toolCount} tools
          </Text>
        )}
      </Box>
      {renderPropsComponent(RightAlignedComponent)}
    </>
  );
  const spacing = { paddingHorizontal: gutter, paddingVertical: 'xs', columnGap: 's' } as const;
  if (!onPress)
    return (
      <Box variant="basicRow" {...spacing}>
        {content}
      </Box>
    );
  return (
    <TouchableRow
      {...spacing}
      {...(selected !== undefined && { accessibilityRole: 'checkbox', 'aria-checked': selected })}
      showChevron={showChevron}
      showLoadingIndicator={showLoadingIndicator}
      onPress={onPress}
    >
      {content}
    </TouchableRow>
  );
}
