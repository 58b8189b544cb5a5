import { createStack } from '@/core/navigation/createStack';
import type { Routes } from '@/core/navigation/routes';
import { useDefaultScreenOptions } from '@/design/navigation/screenOptions';
import { ownHeader } from '@/design/navigation/stackOptions';
import { ChatList } from './ChatList';

const Stack = createStack<Pick<Routes, 'ChatList'>>();

/** The Inbox tab. */
export const InboxNavigator = () => (
  <Stack.Navigator screenOptions={useDefaultScreenOptions()}>
    <Stack.Screen name="ChatList" component={ChatList} options={ownHeader} />
  </Stack.Navigator>
);
