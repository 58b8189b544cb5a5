import { yupResolver } from '@hookform/resolvers/yup';
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useForm } from 'react-hook-form';
import { FORM_ERROR } from '@/core/config/constants';
import { Analytics } from '@/core/reporting/analytics';
import { sendError } from '@/core/reporting/crashReporter';
import { useAbandonedEventTracking } from '@/core/reporting/useAbandonedEventTracking';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Form, followServer } from '@/design/forms/Form';
import { FormError } from '@/design/forms/FormError';
import { KeyboardScrollView } from '@/design/forms/KeyboardScrollView';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { ActivityIndicator } from '@/design/primitives/ActivityIndicator';
import { Text } from '@/design/primitives/Text';
import {
  type OnboardingAuthenticatedUserInfoFragment,
  useCurrentUserOnboardingInfoQuery,
} from '@/graphql/operations.generated';
import { AvatarUploadField } from '../profile/AvatarUploadField';
import { NameField } from './NameField';
import { OnboardingScreenSubTitle, OnboardingScreenTitle } from './OnboardingDescriptiveImage';
import { OnboardingScreenLayout } from './OnboardingScreenLayout';
import { type ProfileSetupValues, toFormValues, validationSchema } from './profileSetupValues';
import { useSaveProfile } from './useSaveProfile';

export function ProfileSetup() {
  const { data } = useCurrentUserOnboardingInfoQuery();
  useAbandonedEventTracking('onboarding_abandoned_at_profile_setup');
  if (!data?.currentUser) return <ActivityIndicator size="large" />;
  return <ProfileSetupForm user={data.currentUser} />;
}

function ProfileSetupForm({ user }: { user: OnboardingAuthenticatedUserInfoFragment }) {
  const navigation = useNavigation();
  const saveProfile = useSaveProfile(user);
  const [failures, setFailures] = useState(0);
  const form = useForm({
    mode: 'onBlur',
    resolver: yupResolver(validationSchema),
    values: toFormValues(user),
    resetOptions: followServer,
  });
  const { isSubmitting, isValid } = form.formState;

  const save = async (values: ProfileSetupValues) => {
    try {
      await saveProfile(values);
      setFailures(0);
      navigation.navigate('AllowNotifications');
    } catch (error) {
      sendError(error);
      setFailures((count) => count + 1);
    }
  };
  const submit = (event: string) => {
    Analytics.track(event);
    form.handleSubmit(save)();
  };

  return (
    <Form form={form} onSubmit={save}>
      <OnboardingScreenLayout
        CenterAlignedComponent={
          <KeyboardScrollView>
            <SurfaceAwareContainer useTabletMaxWidth alignSelf="center" paddingVertical="m">
              <OnboardingScreenSubTitle title="Profile" />
              <OnboardingScreenTitle title="Create your profile" />
              <Text textAlign="center" marginVertical="m">
                Collaborating in Tarvo is easier when you see profiles alongside events and tasks.
              </Text>
              {/* Each failure is told, also when the message of an earlier one was closed. */}
              <FormError key={failures} message={failures > 0 ? FORM_ERROR : undefined} />
              <AvatarUploadField name="avatarUrl" />
              <NameField name="firstName" label="First name" />
              <NameField name="lastName" label="Last name" />
            </SurfaceAwareContainer>
          </KeyboardScrollView>
        }
        FooterComponent={
          <>
            <ActionButton
              variant="primaryAction"
              label="Next"
              marginBottom="xxs"
              disabled={isSubmitting || !isValid}
              onPress={() => submit('onboarding_submitted_profile_setup')}
            />
            <ActionButton
              variant="secondaryAction"
              label="Skip"
              disabled={isSubmitting}
              onPress={() => submit('onboarding_skipped_profile_setup')}
            />
          </>
        }
      />
    </Form>
  );
}
