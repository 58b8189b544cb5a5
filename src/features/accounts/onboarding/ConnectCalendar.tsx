import { type NavigationProp, useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import type { Routes } from '@/core/navigation/routes';
import { Analytics } from '@/core/reporting/analytics';
import { useAbandonedEventTracking } from '@/core/reporting/useAbandonedEventTracking';
import { removeCalendarSuggestionKey } from '@/core/state/settings';
import { ActionButton } from '@/design/buttons/ActionButton';
import { pictures } from '@/design/images/assetImages';
import { ScrollView } from '@/design/scrolling/ScrollView';
import { useCalendarIntegration } from '@/features/calendar/outsideCalendars/useCalendarIntegration';
import { OnboardingDescriptiveImage } from './OnboardingDescriptiveImage';
import { OnboardingScreenLayout } from './OnboardingScreenLayout';
import { useCompleteOnboarding } from './useCompleteOnboarding';

export function ConnectCalendar() {
  const navigation = useNavigation<NavigationProp<Routes>>();
  const isFocused = useIsFocused();
  const { numConnectedAccounts } = useCalendarIntegration();
  const { handleCompleteOnboarding } = useCompleteOnboarding();
  useAbandonedEventTracking('onboarding_abandoned_at_connect_calendar');

  const finish = useEffectEvent(() => {
    removeCalendarSuggestionKey('connect-calendar');
    handleCompleteOnboarding();
  });
  useEffect(() => {
    if (isFocused && numConnectedAccounts > 0) finish();
  }, [isFocused, numConnectedAccounts]);

  const connect = () => {
    Analytics.track('onboarding_submitted_connect_calendar');
    navigation.navigate('CalendarSettingsStack', { screen: 'Calendars' });
  };
  const skip = () => {
    Analytics.track('onboarding_skipped_connect_calendar');
    handleCompleteOnboarding();
  };

  return (
    <OnboardingScreenLayout
      CenterAlignedComponent={
        <ScrollView showsVerticalScrollIndicator={false}>
          <OnboardingDescriptiveImage
            subtitle="Family calendar"
            title="Bring your personal and family calendars together"
            description="Make the most out of your family calendar by connecting all your existing calendars, such as Google and Apple."
            image={pictures['onboarding/connect-calendar']}
          />
        </ScrollView>
      }
      FooterComponent={
        <>
          <ActionButton
            variant="primaryAction"
            label="Connect calendar"
            marginBottom="xxs"
            onPress={connect}
          />
          <ActionButton variant="secondaryAction" label="Skip" onPress={skip} />
        </>
      }
    />
  );
}
