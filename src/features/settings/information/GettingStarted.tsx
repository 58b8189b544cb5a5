import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { useCurrentUser } from '@/core/data/useCurrentUser';
import type { Routes } from '@/core/navigation/routes';
import { registerOnceAllowed } from '@/core/reminders/pushRegistration';
import { sayIfNothingRings } from '@/core/reminders/sayIfNothingRings';
import { sendError } from '@/core/reporting/crashReporter';
import { showAlert } from '@/core/state/dialogs';
import { addCalendarSuggestionKey, removeCalendarSuggestionKey } from '@/core/state/settings';
import { pictures } from '@/design/images/assetImages';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { useCalendarIntegration } from '@/features/calendar/outsideCalendars/useCalendarIntegration';
import { openNotificationSettings } from '@/platform/notifications/openNotificationSettings';
import { InformationPage } from './InformationPage';
import { Suggestion } from './Suggestion';
import { checkNotifications, useCheckHasAllowedNotifications } from './useCheckHasAllowedNotifications';

/** The step to connect a calendar is open again once none is connected. */
function useKeepCalendarStep(): void {
  const { numConnectedAccounts } = useCalendarIntegration();
  const isLoaded = useCurrentUser().currentUser !== undefined;
  useEffect(() => {
    if (numConnectedAccounts > 0) removeCalendarSuggestionKey('connect-calendar');
    else if (isLoaded) addCalendarSuggestionKey('connect-calendar');
  }, [numConnectedAccounts, isLoaded]);
}

/** The first steps with the app, as a list to tick off. */
export function GettingStarted() {
  const navigation = useNavigation<NavigationProp<Routes>>();
  const hasAllowedNotifications = useCheckHasAllowedNotifications();
  useKeepCalendarStep();

  const allowNotifications = async () => {
    if (sayIfNothingRings()) return;
    if (!(await openNotificationSettings()))
      showAlert('Notifications are blocked', "Allow them in your browser's settings for this page.");
    await checkNotifications();
    await registerOnceAllowed().catch(sendError);
  };
  return (
    <InformationPage
      picture={pictures['static-settings-screens/garden-girl']}
      kicker="Getting started with Tarvo"
      kickerColor="skyBlueDarkest"
      headline="Thank you for choosing Tarvo to help you organize your family."
    >
      <Text marginBottom="xs">
        You've taken the first step in creating a space where everyone can contribute to keeping the family
        together.
      </Text>
      <Text>We recommend the following to ensure you get the most out of Tarvo.</Text>
      <Box marginTop="xxl" rowGap="xxxl">
        <Suggestion
          suggestionKey="connect-calendar"
          title="Sync personal calendar"
          description="To better more effectively schedule family tasks and events, it's important that you can see what's going on outside of Tarvo."
          ctaText="📆 Connect calendar"
          onPress={() => navigation.navigate('CalendarSettingsStack', { screen: 'Calendars' })}
        />
        <Suggestion
          suggestionKey="add-family"
          title="Add your spouse or partner"
          description="You can't do it alone! Add your spouse or partner to Tarvo to better help you coordinate how to best organize your family."
          ctaText="🏡 Add your family"
          onPress={() => navigation.navigate('Family')}
        />
        <Suggestion
          suggestionKey="allow-notifications"
          title="Allow notifications"
          description="Don't miss what's happening in Tarvo! Get notified of your family activity, your reminders, and any important news/updates."
          ctaText="🔔 Allow notifications"
          completed={hasAllowedNotifications}
          onPress={allowNotifications}
        />
      </Box>
    </InformationPage>
  );
}
