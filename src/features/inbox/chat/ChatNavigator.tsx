import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { Routes } from '@/core/navigation/routes';
import { useDefaultScreenOptions } from '@/design/navigation/screenOptions';
import { ownHeader } from '@/design/navigation/stackOptions';
import { Chat } from './Chat';
import { ChatContextProvider } from './ChatContextProvider';
import { Thread } from './Thread';

const Stack = createNativeStackNavigator<Pick<Routes, 'Chat' | 'Thread'>>();

/** The chat of the folder that the route names. */
export function ChatNavigator() {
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
