import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { Routes } from '@/core/navigation/routes';
import { useDefaultScreenOptions } from '@/design/navigation/screenOptions';
import { ConfirmUserAccount } from '@/features/accounts/profile/ConfirmUserAccount';
import { CustomizeNavigation } from './navigationOrder/CustomizeNavigation';

const Stack = createNativeStackNavigator<Routes>();
const ownHeader = { header: () => null };

/** Every screen that the settings and the family menus lead to. */
export function SettingsNavigator() {
  const options = useDefaultScreenOptions({
    headerShown: true,
    headerShadowVisible: false,
    headerLargeTitleShadowVisible: false,
    headerBackVisible: false,
  });
  return (
    <Stack.Navigator screenOptions={options}>
      <Stack.Screen name="CustomizeNavigation" component={CustomizeNavigation} options={ownHeader} />
      <Stack.Screen
        name="ConfirmUserAccount"
        component={ConfirmUserAccount}
        options={{ title: '', presentation: 'formSheet' }}
      />
    </Stack.Navigator>
  );
}
