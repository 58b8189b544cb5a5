import { yupResolver } from '@hookform/resolvers/yup';
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useFormState } from 'react-hook-form';
import { FORM_ERROR } from '@/core/config/constants';
import { outbox } from '@/core/data/outbox';
import { Analytics } from '@/core/reporting/analytics';
import { useAbandonedEventTracking } from '@/core/reporting/useAbandonedEventTracking';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Form, useIsFormHeld, useSubmitForm } from '@/design/forms/Form';
import { FormError } from '@/design/forms/FormError';
import { KeyboardScrollView } from '@/design/forms/KeyboardScrollView';
import { useFollowingForm } from '@/design/forms/useFollowingForm';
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

/** What was typed and not saved yet: the way back closes this screen. The form saves it, nothing goes out from here. */
const drafts = outbox<ProfileSetupValues>('profile', { send: async () => {} });
const DRAFT_ID = 'own';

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
  const [draft] = useState(() => drafts.all()[0]?.input);
  const form = useFollowingForm({
    mode: 'onBlur',
    resolver: yupResolver(validationSchema),
    // Whatever the server has of these, they count only once they are saved here.
    defaultValues: draft ?? toFormValues(user),
  });
  const keepDraft = () => drafts.keep(form.getValues(), DRAFT_ID);

  const tell = () => {
    setFailures((count) => count + 1);
    return () => setFailures(0);
  };
  const save = (values: ProfileSetupValues) =>
    form.press(values).save(() => saveProfile(values), {
      tell,
      close() {
        drafts.takeBack(DRAFT_ID);
        navigation.navigate('AllowNotifications');
      },
    });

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
              <AvatarUploadField name="avatarUrl" onChangeValue={keepDraft} />
              <NameField name="firstName" label="First name" onChangeText={keepDraft} />
              <NameField name="lastName" label="Last name" onChangeText={keepDraft} />
            </SurfaceAwareContainer>
          </KeyboardScrollView>
        }
        FooterComponent={<ProfileSetupButtons />}
      />
    </Form>
  );
}

function ProfileSetupButtons() {
  const submitForm = useSubmitForm();
  const { isSubmitting, isValid } = useFormState();
  const isBusy = useIsFormHeld() || isSubmitting;
  const submit = (event: string) => {
    Analytics.track(event);
    submitForm();
  };
  return (
    <>
      <ActionButton
        variant="primaryAction"
        label="Next"
        marginBottom="xxs"
        disabled={isBusy || !isValid}
        onPress={() => submit('onboarding_submitted_profile_setup')}
      />
      <ActionButton
        variant="secondaryAction"
        label="Skip"
        disabled={isBusy}
        onPress={() => submit('onboarding_skipped_profile_setup')}
      />
    </>
  );
}
