import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Chat } from '@/core/chat/Chat';
import type { ChatMessage } from '@/core/chat/chatTypes';
import { LastingNoticeRoom } from '@/design/layout/LastingNoticeRoom';
import { Box } from '@/design/primitives/Box';
import { KeyboardAvoidingView } from '@/platform/keyboard/KeyboardScroll';
import { useKeyboardShown } from '@/platform/keyboard/useKeyboardShown';
import { useAttachments } from '../attachments/useAttachments';
import { changeChatDraft } from '../chatDrafts';
import { MessageInput } from './MessageInput';
import { MessageList } from './MessageList';
import { MessageMenu } from './MessageMenu';
import { NewReplies } from './NewReplies';
import { TypingLine } from './TypingLine';

interface ConversationProps {
  channel: Chat;
  discussionId: string;
  /** Without one, the chat itself. */
  thread?: ChatMessage;
  openThread?: (message: ChatMessage) => void;
}

/** Keeps the field above the system's bottom area, which the keyboard covers. */
function KeyboardSpacer() {
  const { bottom } = useSafeAreaInsets();
  return useKeyboardShown() ? null : <Box height={bottom} />;
}

/** Messages, and the field below them. */
export function Conversation({ channel, discussionId, thread, openThread }: ConversationProps) {
  const [chosen, setChosen] = useState<ChatMessage>();
  const place = `${channel.id} ${thread?.id ?? null}`;
  const edit = (message: ChatMessage) =>
    changeChatDraft(place, () => ({ correction: { message, text: message.text } }));
  const attachments = useAttachments(discussionId, place);
  return (
    <KeyboardAvoidingView style={styles.fill}>
      <MessageList channel={channel} thread={thread} openThread={openThread} openMenu={setChosen} />
      {openThread && <NewReplies channel={channel} openThread={openThread} />}
      <TypingLine channel={channel} />
      <LastingNoticeRoom />
      <MessageInput channel={channel} thread={thread?.id ?? null} place={place} attachments={attachments} />
      <KeyboardSpacer />
      <MessageMenu
        channel={channel}
        message={chosen}
        close={() => setChosen(undefined)}
        reply={openThread}
        edit={edit}
      />
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
