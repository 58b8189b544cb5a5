import { createStack } from '@/core/navigation/createStack';
import type { Routes } from '@/core/navigation/routes';
import { WaitForCode } from '@/core/timing/WaitForCode';
import { BackHeader } from '@/design/headers/BackHeader';
import { modalLayout } from '@/design/navigation/ModalScreen';
import { useDefaultScreenOptions } from '@/design/navigation/screenOptions';
import { ownHeader, useModalOptions } from '@/design/navigation/stackOptions';
import { ActivityIndicatorScreen } from '@/design/primitives/ActivityIndicatorScreen';
import { AddFamily } from '@/features/accounts/family/AddFamily';
import { Family } from '@/features/accounts/family/Family';
import { FamilyMemberDetails } from '@/features/accounts/family/FamilyMemberDetails';
import { AddFamilyMemberProfile } from '@/features/accounts/family/profileOnly/AddFamilyMemberProfile';
import { EditFamilyMemberProfile } from '@/features/accounts/family/profileOnly/EditFamilyMemberProfile';
import { InviteNavigator } from '@/features/accounts/invites/InviteNavigator';
import { JoinFamily } from '@/features/accounts/invites/JoinFamily';
import { ConfirmDeleteAccount } from '@/features/accounts/profile/ConfirmDeleteAccount';
import { ConfirmUserAccount } from '@/features/accounts/profile/ConfirmUserAccount';
import { EditProfile } from '@/features/accounts/profile/EditProfile';
import { ConnectEmail } from './ConnectEmail';
import { STAFF_SCREENS } from './debug/staffScreens';
import { AffiliateProgram } from './information/AffiliateProgram';
import { Ai } from './information/Ai';
import { GettingStarted } from './information/GettingStarted';
import { CustomizeNavigation } from './navigationOrder/CustomizeNavigation';
import { NotificationSettings } from './notifications/NotificationSettings';
import { PreferredCurrency } from './PreferredCurrency';

const Stack = createStack<Routes>();
const titled = (title: string, inColumn = true) => ({
  header: () => <BackHeader title={title} inColumn={inColumn} />,
});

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
        <WaitForCode fallback={<ActivityIndicatorScreen backgroundColor="white" />}>{children}</WaitForCode>
      )}
    >
      <Stack.Screen name="EditProfile" component={EditProfile} options={ownHeader} />
      <Stack.Screen name="CustomizeNavigation" component={CustomizeNavigation} options={ownHeader} />
      <Stack.Screen name="PreferredCurrency" component={PreferredCurrency} options={ownHeader} />
      <Stack.Screen name="ConnectEmail" component={ConnectEmail} options={titled('Connect your email')} />
      <Stack.Screen
        name="NotificationSettings"
        component={NotificationSettings}
        options={titled('Notifications')}
      />
      <Stack.Screen name="Family" component={Family} options={ownHeader} />
      <Stack.Screen name="FamilyMemberDetails" component={FamilyMemberDetails} options={ownHeader} />
      <Stack.Screen name="AddFamily" component={AddFamily} options={ownHeader} />
      <Stack.Screen name="AddFamilyMemberProfile" component={AddFamilyMemberProfile} options={ownHeader} />
      <Stack.Screen name="EditFamilyMemberProfile" component={EditFamilyMemberProfile} options={ownHeader} />
      <Stack.Screen name="JoinFamily" component={JoinFamily} options={ownHeader} />
      <Stack.Screen name="GettingStarted" component={GettingStarted} options={ownHeader} />
      <Stack.Screen name="Ai" component={Ai} options={ownHeader} />
      <Stack.Screen name="AffiliateProgram" component={AffiliateProgram} options={ownHeader} />
      {STAFF_SCREENS.map(({ name, title, component }) => (
        <Stack.Screen key={name} name={name} component={component} options={titled(title, false)} />
      ))}
      <Stack.Screen
        name="ConfirmUserAccount"
        component={ConfirmUserAccount}
        options={{ title: '', presentation: 'formSheet' }}
      />
      <Stack.Group screenOptions={useModalOptions()} screenLayout={modalLayout}>
        <Stack.Screen name="ConfirmDeleteAccount" component={ConfirmDeleteAccount} options={ownHeader} />
        <Stack.Screen name="InviteStack" component={InviteNavigator} options={ownHeader} />
      </Stack.Group>
    </Stack.Navigator>
  );
}
