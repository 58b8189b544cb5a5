import type { Chat } from '@/core/chat/Chat';
import type { ChatMessage } from '@/core/chat/chatTypes';
import { Button } from '@/design/buttons/Button';
import { Icon } from '@/design/icons/Icon';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { messageTitle } from './messageTitle';
import { useChatView } from './useChatView';

interface NewRepliesProps {
  channel: Chat;
  openThread: (message: ChatMessage) => void;
}

/** Replies stand in their thread, where nobody would look for new ones. */
export function NewReplies({ channel, openThread }: NewRepliesProps) {
  const [first, ...others] = useChatView(channel, channel.threadsWithNews);
  if (!first) return null;
  return (
    <Button
      variant="default"
      alignSelf="center"
      paddingHorizontal="m"
      paddingVertical="xs"
      marginVertical="xs"
      borderRadius="searchBarRound"
      backgroundColor="ctaSecondary"
      maxWidth="90%"
      onPress={() => openThread(first)}
    >
      <Box variant="basicRow" columnGap="xs" maxWidth="100%">
        <Icon name="ArrowTurnDownRight" size={14} color="ctaPrimaryText" />
        <Text variant="subtext" fontWeight="medium" color="ctaPrimaryText" numberOfLines={1} flexShrink={1}>
          {others.length > 0
            ? `New replies in ${others.length + 1} threads`
            : `New reply to “${messageTitle(first)}”`}
        </Text>
      </Box>
    </Button>
  );
}
