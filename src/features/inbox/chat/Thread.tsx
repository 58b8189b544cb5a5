import { useEffect, useEffectEvent, useState } from 'react';
import { extractEmojiFromName } from '@/core/texts/emojiName';
import { BackTextButton } from '@/design/headers/BackTextButton';
import { ScreenHeader } from '@/design/headers/ScreenHeader';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { ActivityIndicatorScreen } from '@/design/primitives/ActivityIndicatorScreen';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { useChatContext } from './chatContext';
import { Conversation } from './messages/Conversation';
import { messageTitle } from './messages/messageTitle';

interface ThreadHeaderProps {
  folderName: string;
  replyingTo: string | undefined;
}

function ThreadHeader({ folderName, replyingTo }: ThreadHeaderProps) {
  const { closeThread } = useChatContext();
  return (
    <ScreenHeader
      variant="centeredTitle"
      titleWidthRatio={2}
      LeftAlignedComponent={<BackTextButton label={folderName} onPress={closeThread} />}
      TitleComponent={
        <Box alignItems="center" role="heading" maxWidth="100%">
          <Text variant="subtext">Replying to</Text>
          <Text fontWeight="bold" numberOfLines={1}>
            {replyingTo}
          </Text>
        </Box>
      }
    />
  );
}

/** The replies to one message. */
export function Thread() {
  const { channel, discussion, threadedMessage, openThread } = useChatContext();
  // It stays in sight while the screen slides away.
  const [thread, setThread] = useState(threadedMessage);
  if (threadedMessage && threadedMessage !== thread) setThread(threadedMessage);
  const folderName = extractEmojiFromName(discussion?.name ?? '').name;
  useScreenHeader(
    <ThreadHeader folderName={folderName} replyingTo={thread ? messageTitle(thread) : undefined} />,
  );

  // Going back once more would close what has been opened instead.
  const forget = useEffectEvent(() => openThread());
  useEffect(() => () => forget(), []);

  if (!channel || !discussion || !thread) return <ActivityIndicatorScreen />;
  return <Conversation channel={channel} discussionId={discussion.id} thread={thread} />;
}
