import { createStack } from '@/core/navigation/createStack';
import type { Routes } from '@/core/navigation/routes';
import { useDefaultScreenOptions } from '@/design/navigation/screenOptions';
import { ActivityIndicator } from '@/design/primitives/ActivityIndicator';
import { useConnectedCalendarsSubscription } from '@/features/calendar/outsideCalendars/useConnectedCalendarsSubscription';
import { CalendarSettingsNavigator } from '@/features/calendar/settings/CalendarSettingsNavigator';
import { useCurrentUserOnboardingInfoQuery } from '@/graphql/operations.generated';
import { AllowNotifications } from './AllowNotifications';
import { ConfirmUserAccount } from './ConfirmUserAccount';
import { ConnectCalendar } from './ConnectCalendar';
import { EditEmailAddress } from './EditEmailAddress';
import { ProfileSetup } from './ProfileSetup';

const Stack = createStack<Routes>();

export const getInitialRouteName = (emailConfirmed: boolean | null | undefined) =>
  emailConfirmed ? 'ProfileSetup' : 'ConfirmUserAccountOnboarding';

/** The first steps of a new account. They end when the user's record says so, not by a navigation. */
export function OnboardingNavigator() {
  // What the device remembers may be older than the last steps.
  const { data } = useCurrentUserOnboardingInfoQuery();
  useConnectedCalendarsSubscription();
  const pushed = useDefaultScreenOptions({ headerShown: false });
  const modal = useDefaultScreenOptions({
    title: '',
    headerShown: false,
    headerShadowVisible: false,
    presentation: 'modal',
    gestureEnabled: true,
  });

  if (!data?.currentUser) return <ActivityIndicator size="large" />;
  return (
    <Stack.Navigator initialRouteName={getInitialRouteName(data.currentUser.emailConfirmed)}>
      <Stack.Group screenOptions={pushed}>
        <Stack.Screen name="ConfirmUserAccountOnboarding" component={ConfirmUserAccount} />
        <Stack.Screen name="ProfileSetup" component={ProfileSetup} />
        <Stack.Screen name="AllowNotifications" component={AllowNotifications} />
        <Stack.Screen name="ConnectCalendar" component={ConnectCalendar} />
        <Stack.Screen name="CalendarSettingsStack" component={CalendarSettingsNavigator} />
      </Stack.Group>
      <Stack.Group screenOptions={modal}>
        <Stack.Screen name="EditEmailAddress" component={EditEmailAddress} />
      </Stack.Group>
    </Stack.Navigator>
  );
}
