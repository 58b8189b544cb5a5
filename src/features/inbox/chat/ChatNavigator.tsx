import { type RouteProp, useFocusEffect, useRoute } from '@react-navigation/native';
import { useCallback } from 'react';
import { createStack } from '@/core/navigation/createStack';
import type { Routes } from '@/core/navigation/routes';
import { reactiveSelectedChannelId } from '@/core/state/reactiveVariables';
import { useDefaultScreenOptions } from '@/design/navigation/screenOptions';
import { ownHeader } from '@/design/navigation/stackOptions';
import { Chat } from './Chat';
import { ChatContextProvider } from './ChatContextProvider';
import { Thread } from './Thread';

const Stack = createStack<Pick<Routes, 'Chat' | 'Thread'>>();

/** The chat of the folder that the route names. */
export function ChatNavigator() {
  const { externalChatId } = useRoute<RouteProp<Routes, 'ChatNavigator'>>().params;
  // Nobody is told of messages that are being read.
  useFocusEffect(
    useCallback(() => {
      reactiveSelectedChannelId(externalChatId);
      return () => {
        if (reactiveSelectedChannelId() === externalChatId) reactiveSelectedChannelId(undefined);
      };
    }, [externalChatId]),
  );
  return (
    <Stack.Navigator
      screenOptions={useDefaultScreenOptions({ headerShown: true })}
      layout={({ navigation, children }) => (
        <ChatContextProvider navigation={navigation}>{children}</ChatContextProvider>
      )}
    >
      <Stack.Screen name="Chat" component={Chat} options={ownHeader} />
      <Stack.Screen name="Thread" component={Thread} options={ownHeader} />
    </Stack.Navigator>
  );
}
