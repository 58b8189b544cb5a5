import { extractEmojiFromName } from '@/core/texts/emojiName';
import { EmojiChip } from '@/design/avatars/EmojiChip';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { Text } from '@/design/primitives/Text';
import { textVariants } from '@/design/theme/variants';
import { useDiscussionByExternalChatId } from '../data/folderLookups';
import { useFolderShades } from './useFolderShades';

const BADGE_SIZE = 1.6 * textVariants['headline-xxxl'].lineHeight;

export function FolderDetails() {
  const { discussion } = useDiscussionByExternalChatId();
  const { base } = useFolderShades();
  if (!discussion) return null;
  const { emoji, name } = extractEmojiFromName(discussion.name ?? '');
  return (
    <SurfaceAwareContainer marginTop="negative-xxxl">
      <EmojiChip
        emoji={emoji}
        backgroundColor={base}
        size={BADGE_SIZE}
        borderWidth={3}
        textVariant="headline-xxxl"
      />
      <Text variant="headline-l" fontWeight="bold" role="heading" marginTop="xs">
        {name}
      </Text>
      {discussion.description ? <Text marginTop="xxs">{discussion.description}</Text> : null}
    </SurfaceAwareContainer>
  );
}
