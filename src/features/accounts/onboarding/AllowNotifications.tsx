import { useNavigation } from '@react-navigation/native';
import { registerForPushNotificationsAsync } from '@/core/reminders/pushRegistration';
import { sayIfNothingRings } from '@/core/reminders/sayIfNothingRings';
import { Analytics } from '@/core/reporting/analytics';
import { useAbandonedEventTracking } from '@/core/reporting/useAbandonedEventTracking';
import { addCalendarSuggestionKey } from '@/core/state/settings';
import { ActionButton } from '@/design/buttons/ActionButton';
import { pictures } from '@/design/images/assetImages';
import { ScrollView } from '@/design/scrolling/ScrollView';
import { OnboardingDescriptiveImage } from './OnboardingDescriptiveImage';
import { OnboardingScreenLayout } from './OnboardingScreenLayout';

export function AllowNotifications() {
  const navigation = useNavigation();
  useAbandonedEventTracking('onboarding_abandoned_at_allow_notifications');

  const turnOn = async () => {
    Analytics.track('onboarding_submitted_allow_notifications');
    sayIfNothingRings();
    try {
      await registerForPushNotificationsAsync();
    } catch (error) {
      console.warn('Notifications could not be turned on', error);
      return;
    }
    navigation.navigate('ConnectCalendar');
  };
  const skip = () => {
    Analytics.track('onboarding_skipped_allow_notifications');
    addCalendarSuggestionKey('allow-notifications');
    navigation.navigate('ConnectCalendar');
  };

  return (
    <OnboardingScreenLayout
      CenterAlignedComponent={
        <ScrollView showsVerticalScrollIndicator={false}>
          <OnboardingDescriptiveImage
            subtitle="Notifications"
            title="Don't miss when your family shares"
            description="Shared family events, assigned tasks, and reminders keep everyone in the family well informed."
            image={pictures['onboarding/allow-notifications']}
          />
        </ScrollView>
      }
      FooterComponent={
        <>
          <ActionButton
            variant="primaryAction"
            label="Turn on notifications"
            marginBottom="xxs"
            onPress={turnOn}
          />
          <ActionButton variant="secondaryAction" label="Skip" onPress={skip} />
        </>
      }
    />
  );
}
