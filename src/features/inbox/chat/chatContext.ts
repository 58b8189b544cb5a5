import { createContext, use } from 'react';
import type { DiscussionsInfoByExternalChatIdQuery } from '@/graphql/operations.generated';
import type { Chat } from './client/Chat';
import type { ChatMessage } from './client/chatTypes';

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
