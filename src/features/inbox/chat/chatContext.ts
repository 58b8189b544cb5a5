import { createContext, use } from 'react';
import type { Chat } from '@/core/chat/Chat';
import type { ChatMessage } from '@/core/chat/chatTypes';
import type { DiscussionsInfoByExternalChatIdQuery } from '@/graphql/operations.generated';

interface ChatContextValue {
  discussion?: NonNullable<DiscussionsInfoByExternalChatIdQuery['discussions']>[number] | undefined;
  /** Nothing until the chat is found. */
  channel?: Chat | undefined;
  /** The message whose thread is open. */
  threadedMessage: ChatMessage | null;
  openThread: (message?: ChatMessage) => void;
  closeThread: () => void;
}

export const ChatContext = createContext<ChatContextValue>({
  threadedMessage: null,
  openThread: () => {},
  closeThread: () => {},
});

export const useChatContext = (): ChatContextValue => use(ChatContext);
