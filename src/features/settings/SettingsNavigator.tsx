import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { Suspense } from 'react';
import type { Routes } from '@/core/navigation/routes';
import { BackHeader } from '@/design/headers/BackHeader';
import { useDefaultScreenOptions } from '@/design/navigation/screenOptions';
import { ownHeader } from '@/design/navigation/stackOptions';
import { ActivityIndicatorScreen } from '@/design/primitives/ActivityIndicatorScreen';
import { ConfirmUserAccount } from '@/features/accounts/profile/ConfirmUserAccount';
import { ConnectEmail } from './ConnectEmail';
import { CustomizeNavigation } from './navigationOrder/CustomizeNavigation';
import { PreferredCurrency } from './PreferredCurrency';

const Stack = createNativeStackNavigator<Routes>();
const titled = (title: string) => ({ header: () => <BackHeader title={title} /> });

/** Every screen that the settings and the family menus lead to. */
export function SettingsNavigator() {
  const options = useDefaultScreenOptions({
    headerShown: true,
    headerShadowVisible: false,
    headerLargeTitleShadowVisible: false,
    headerBackVisible: false,
  });
  return (
    <Stack.Navigator
      screenOptions={options}
      screenLayout={({ children }) => (
        <Suspense fallback={<ActivityIndicatorScreen backgroundColor="white" />}>{children}</Suspense>
      )}
    >
      <Stack.Screen name="CustomizeNavigation" component={CustomizeNavigation} options={ownHeader} />
      <Stack.Screen name="PreferredCurrency" component={PreferredCurrency} options={ownHeader} />
      <Stack.Screen name="ConnectEmail" component={ConnectEmail} options={titled('Connect your email')} />
      <Stack.Screen
        name="ConfirmUserAccount"
        component={ConfirmUserAccount}
        options={{ title: '', presentation: 'formSheet' }}
      />
    </Stack.Navigator>
  );
}
