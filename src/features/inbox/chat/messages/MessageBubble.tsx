import { format } from 'date-fns';
import { Pressable } from 'react-native';
import type { ChatMessage } from '@/core/chat/chatTypes';
import { dateDisplayFormat } from '@/core/dates/dateDisplayFormat';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { LinkAwareText } from '@/design/text/LinkAwareText';
import { contextMenu, isKeyPress } from '@/platform/pointer/contextMenu';
import { MessageAttachments } from '../attachments/MessageAttachments';
import { DELETED, messageTitle } from './messageTitle';

interface MessageBubbleProps {
  message: ChatMessage;
  author: string;
  isOwn: boolean;
  openMenu: () => void;
}

/** Its menu opens by a long press, a right click or a key. */
export function MessageBubble({ message, author, isOwn, openMenu }: MessageBubbleProps) {
  const { text, attachments, sentAt, edited, deleted, state } = message;
  const time = format(new Date(sentAt), dateDisplayFormat.time);
  const open = deleted ? undefined : openMenu;
  return (
    <Box {...(open && contextMenu(open))} maxWidth="100%">
      <Pressable
        disabled={!open}
        role="group"
        accessibilityLabel={`${author}: ${messageTitle(message)}`}
        accessibilityHint="Hold for options"
        onLongPress={open}
        // A plain press belongs to the links inside.
        onPress={(event) => isKeyPress(event) && open?.()}
        style={{ cursor: 'auto' }}
      >
        <Box
          backgroundColor={isOwn ? 'ctaSecondary' : 'whiteDarkest'}
          borderRadius="widget"
          overflow="hidden"
          paddingHorizontal="s"
          paddingVertical="xs"
          rowGap="xxs"
          opacity={state ? 0.6 : 1}
        >
          <MessageAttachments attachments={attachments} />
          {deleted ? (
            <Text italic color="greyDarkest">
              {DELETED}
            </Text>
          ) : (
            text !== '' && <LinkAwareText text={text} selectable />
          )}
          <Text variant="microtext" color="greyDarkest" textAlign={isOwn ? 'right' : 'left'}>
            {edited && !deleted ? `${time} · edited` : time}
          </Text>
        </Box>
      </Pressable>
    </Box>
  );
}
