import { TextButton } from '@/design/buttons/TextButton';
import { IconButton } from '@/design/headers/IconButton';
import { Icon } from '@/design/icons/Icon';
import { Image } from '@/design/images/Image';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { ScrollView } from '@/design/scrolling/ScrollView';
import type { PendingAttachment } from '../chatDrafts';
import type { Attachments } from './useAttachments';

const SIZE = 76;

/** What will be sent with the message, with how far each file is. */
export function PendingAttachments({ attachments }: { attachments: Attachments }) {
  const { pending, progress, remove, retry } = attachments;
  if (pending.length === 0) return null;
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} keyboardShouldPersistTaps="handled">
      {pending.map((attachment) => (
        <Pending
          key={attachment.id}
          attachment={attachment}
          progress={progress[attachment.id]}
          remove={() => remove(attachment.id)}
          retry={() => retry(attachment)}
        />
      ))}
    </ScrollView>
  );
}

interface PendingProps {
  attachment: PendingAttachment;
  /** Missing when the page was loaded since the file was picked: its picture is gone with the old page. */
  progress: number | undefined;
  remove: () => void;
  retry: () => void;
}

function Pending({ attachment, progress, remove, retry }: PendingProps) {
  const { file, kind, hasFailed, uploaded } = attachment;
  const name = file.filename ?? file.name ?? 'File';
  return (
    <Box width={SIZE + 28} marginRight="xs" marginBottom="xs">
      <Box
        width={SIZE}
        height={SIZE}
        borderRadius="photoStreamImage"
        overflow="hidden"
        backgroundColor="whiteDarkest"
      >
        {kind === 'image' && progress !== undefined ? (
          <Image source={{ uri: file.uri }} accessibilityLabel={name} style={{ width: SIZE, height: SIZE }} />
        ) : (
          <Box variant="centered">
            <Icon name={kind === 'video' ? 'PlayFilled' : 'FileStorage'} size={26} />
          </Box>
        )}
      </Box>
      <Text variant="microtext" numberOfLines={1} color={hasFailed ? 'destructive' : 'greyDarkest'}>
        {hasFailed ? 'Not uploaded' : uploaded ? name : `${Math.round((progress ?? 0) * 100)} %`}
      </Text>
      {hasFailed && <TextButton label="Try Again" labelVariant="microtext" onPress={retry} />}
      <Box position="absolute" top={0} right={0}>
        <IconButton icon="XCloseBold" size={10} accessibilityLabel={`Remove ${name}`} onPress={remove} />
      </Box>
    </Box>
  );
}
