import { extractEmojiFromName } from '@/core/texts/emojiName';
import { IconWithColorDot } from '@/design/icons/IconWithColorDot';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { Emoji } from '@/design/text/Emoji';
import type { ColorInput } from '@/design/theme/colorMaths';

interface FolderNameProps {
  name: string;
  backgroundColor: ColorInput;
}

/** The folder that a recipe lies in. */
export function FolderName({ name, backgroundColor }: FolderNameProps) {
  const parts = extractEmojiFromName(name);
  return (
    <Box variant="basicRow" columnGap="xxs" flexShrink={1}>
      <IconWithColorDot icon="Folder" iconSize={14} dotSize={8} dotColor={backgroundColor} />
      {parts.emoji ? <Emoji variant="metadata-xs">{parts.emoji}</Emoji> : null}
      <Text variant="metadata-xs" lineHeight={14} numberOfLines={1} flexShrink={1}>
        {parts.name}
      </Text>
    </Box>
  );
}
