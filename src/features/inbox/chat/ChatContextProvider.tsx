import { useReactiveVar } from '@apollo/client/react';
import type { NavigationHelpers, ParamListBase } from '@react-navigation/native';
import { type ReactNode, useEffect, useState } from 'react';
import type { Chat } from '@/core/chat/Chat';
import { configureChat, getChannel, reactiveChatStatus } from '@/core/chat/chatConnection';
import type { ChatMessage } from '@/core/chat/chatTypes';
import { changes } from '@/core/data/changes';
import { useCurrentUser } from '@/core/data/useCurrentUser';
import { useDiscussionByExternalChatId } from '@/features/folders/data/folderLookups';
import { ChatContext } from './chatContext';

interface ChatContextProviderProps {
  /** Of the stack that holds the chat and its threads. */
  navigation: NavigationHelpers<ParamListBase>;
  children: ReactNode;
}

/** Connects the person, finds the folder's chat and listens to it for as long as it is open. */
export function ChatContextProvider({ navigation, children }: ChatContextProviderProps) {
  const { discussion, externalChatId } = useDiscussionByExternalChatId();
  const { currentUser } = useCurrentUser();
  const status = useReactiveVar(reactiveChatStatus);
  const [channel, setChannel] = useState<Chat>();
  const [threadedMessage, setThreadedMessage] = useState<ChatMessage | null>(null);

  const userId = currentUser?.id;
  useEffect(() => {
    if (userId) configureChat({ id: userId }, externalChatId);
  }, [userId, externalChatId]);

  const isFound = channel !== undefined;
  useEffect(() => {
    if (isFound || !externalChatId || status !== 'connected') return;
    const find = () => void getChannel(externalChatId).then(setChannel);
    find();
    const retries = changes.subscribe(find);
    return () => retries.unsubscribe();
  }, [isFound, externalChatId, status]);

  useEffect(() => {
    if (!channel || status !== 'connected') return;
    channel.watch();
    return () => channel.stopWatching();
  }, [channel, status]);

  const openThread = (message?: ChatMessage) => {
    setThreadedMessage(message ?? null);
    if (message) navigation.navigate('Thread', { externalChatId });
  };
  const closeThread = () => {
    setThreadedMessage(null);
    const { routes } = navigation.getState();
    if (routes.at(-1)?.name === 'Thread') navigation.goBack();
  };

  return (
    <ChatContext value={{ discussion, channel, threadedMessage, openThread, closeThread }}>
      {children}
    </ChatContext>
  );
}
