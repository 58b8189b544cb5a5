import { extractEmojiFromName } from '@/core/texts/emojiName';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { useDiscussionByExternalChatId } from '../data/folderLookups';
import { Thumbs } from './Thumbs';
import { VideoProgressIndicator } from './VideoProgressIndicator';

const Caption = ({ title }: { title: string }) => (
  <Text variant="metadata-m" lineHeight={24} color="grey" fontWeight="medium">
    {title}
  </Text>
);

export function TarvoIntroPlaylistFooter({ numVideos }: { numVideos: number }) {
  const { discussion } = useDiscussionByExternalChatId();
  const { name } = extractEmojiFromName(discussion?.name ?? '');
  return (
    <Box paddingTop="m" rowGap="m">
      <VideoProgressIndicator numVideos={numVideos} />
      <Box flexDirection="row">
        <Box flex={1}>
          <Caption title="Watching:" />
          <Text variant="display-m" lineHeight={24} color="white">
            {name || 'Tarvo 101'}
          </Text>
        </Box>
        <Box alignItems="flex-end">
          <Caption title="Was this helpful?" />
          <Thumbs />
        </Box>
      </Box>
    </Box>
  );
}
