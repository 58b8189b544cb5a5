import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { useAbandonedEventTracking } from '@/core/reporting/useAbandonedEventTracking';
import { TextButton } from '@/design/buttons/TextButton';
import { KeyboardScrollView } from '@/design/forms/KeyboardScrollView';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import {
  CurrentUserOnboardingInfoDocument,
  useCurrentUserOnboardingInfoQuery,
} from '@/graphql/operations.generated';
import { ConfirmationCodeField } from '../confirmation/ConfirmationCodeField';
import { ConfirmedAddress } from '../confirmation/ConfirmedAddress';
import { useConfirmationCode } from '../confirmation/useConfirmationCode';
import { OnboardingScreenTitle } from './OnboardingDescriptiveImage';
import { OnboardingScreenLayout } from './OnboardingScreenLayout';

const HELP = [
  '1. Ensure the email provided above is correct.',
  '2. Check your junk or spam folders.',
  '3. Resend a code if not received within 3 minutes.',
];

export function ConfirmUserAccount() {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const { data } = useCurrentUserOnboardingInfoQuery();
  const { email, emailConfirmed } = data?.currentUser ?? {};
  useAbandonedEventTracking('onboarding_abandoned_at_confirmation_code');

  const navigateToNextScreen = () => navigation.navigate('ProfileSetup');
  const { code, changeCode, submitCode, handleSendConfirmationCode, hasFailed } = useConfirmationCode({
    email: emailConfirmed ? undefined : email,
    userQuery: CurrentUserOnboardingInfoDocument,
    onConfirmed: (user) => {
      if (user?.emailConfirmed || user?.phoneNumber?.confirmed) navigateToNextScreen();
    },
  });

  // The address may have been confirmed elsewhere; and there is nothing left to do here for whoever comes back.
  const goOn = useEffectEvent(navigateToNextScreen);
  useEffect(() => {
    if (emailConfirmed && isFocused) goOn();
  }, [emailConfirmed, isFocused]);

  return (
    <OnboardingScreenLayout
      CenterAlignedComponent={
        <KeyboardScrollView>
          <SurfaceAwareContainer
            useTabletMaxWidth
            alignSelf="center"
            alignItems="center"
            paddingVertical="xxl"
            rowGap="m"
          >
            <OnboardingScreenTitle title="Confirm your email" />
            <ConfirmedAddress email={email} hasFailed={hasFailed} />
            <ConfirmationCodeField
              code={code}
              hasFailed={hasFailed}
              onChangeText={changeCode}
              onSubmit={() => submitCode()}
            />
            <Box alignSelf="stretch" alignItems="flex-start" rowGap="xs" marginTop="m">
              <Text variant="subtext" fontWeight="medium">
                Didn't get the confirmation code?
              </Text>
              {HELP.map((text) => (
                <Text key={text} variant="subtext">
                  {text}
                </Text>
              ))}
              <TextButton
                label="Resend confirmation code"
                labelVariant="subtext"
                marginTop="m"
                onPress={() => handleSendConfirmationCode()}
              />
              <TextButton
                label="Edit email address"
                labelVariant="subtext"
                marginTop="xs"
                onPress={() => navigation.navigate('EditEmailAddress')}
              />
            </Box>
          </SurfaceAwareContainer>
        </KeyboardScrollView>
      }
    />
  );
}
