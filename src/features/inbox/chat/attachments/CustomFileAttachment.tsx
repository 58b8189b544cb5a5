import { Linking } from 'react-native';
import type { ChatAttachment } from '@/core/chat/chatTypes';
import { Button } from '@/design/buttons/Button';
import { Icon } from '@/design/icons/Icon';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { useSignedFile } from './useSignedFile';

function sizeText(bytes: number): string {
  if (bytes < 1000) return `${bytes} B`;
  return bytes < 1_000_000 ? `${Math.round(bytes / 1000)} KB` : `${(bytes / 1_000_000).toFixed(1)} MB`;
}

/** A file by its name; the device opens it. */
export function CustomFileAttachment({ attachment }: { attachment: ChatAttachment }) {
  const url = useSignedFile(attachment.key);
  return (
    <Button
      variant="default"
      accessibilityRole="link"
      disabled={!url}
      alignItems="stretch"
      maxWidth="100%"
      onPress={() => url && Linking.openURL(url).catch(() => {})}
    >
      <Box variant="basicRow" columnGap="xs">
        <Icon name="FileStorage" size={24} />
        <Box flexShrink={1}>
          <Text fontWeight="medium" numberOfLines={1}>
            {attachment.name}
          </Text>
          <Text variant="microtext" color="greyDarkest">
            {sizeText(attachment.size)}
          </Text>
        </Box>
      </Box>
    </Button>
  );
}
