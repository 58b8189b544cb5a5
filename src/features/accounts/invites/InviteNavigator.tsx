import { createStack } from '@/core/navigation/createStack';
import type { Routes } from '@/core/navigation/routes';
import { useDefaultScreenOptions } from '@/design/navigation/screenOptions';
import { ownHeader } from '@/design/navigation/stackOptions';
import { Permissions } from '../permissions/Permissions';
import { Invite } from './Invite';
import { ReviewInvite } from './ReviewInvite';

const Stack = createStack<Routes>();

/** What is about inviting people; opened above whatever is on screen. */
export function InviteNavigator() {
  const options = useDefaultScreenOptions({
    headerShown: true,
    headerBackVisible: false,
    headerShadowVisible: false,
    gestureEnabled: true,
  });
  return (
    <Stack.Navigator screenOptions={options}>
      <Stack.Screen name="Invite" component={Invite} options={ownHeader} />
      <Stack.Screen name="Permissions" component={Permissions} options={ownHeader} />
      <Stack.Screen name="ReviewInvite" component={ReviewInvite} options={{ title: '' }} />
    </Stack.Navigator>
  );
}
