import { yupResolver } from '@hookform/resolvers/yup';
import { useState } from 'react';
import { useForm } from 'react-hook-form';
import { object } from 'yup';
import { errorSentence } from '@/core/data/errors';
import { useCurrentUser } from '@/core/data/useCurrentUser';
import { useCloseScreen } from '@/core/navigation/navigationHelpers';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Form } from '@/design/forms/Form';
import { FormError } from '@/design/forms/FormError';
import { KeyboardScrollView } from '@/design/forms/KeyboardScrollView';
import { TextField } from '@/design/forms/TextField';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { ActivityIndicatorScreen } from '@/design/primitives/ActivityIndicatorScreen';
import { SafeAreaView } from '@/design/primitives/SafeAreaView';
import { Text } from '@/design/primitives/Text';
import { type AuthenticatedUserInfoFragment, useEditUserMutation } from '@/graphql/operations.generated';
import { emailRule, fromFormValues, toFormValues } from '../profile/profileFormValues';

export const validationSchema = object({ email: emailRule });

export function EditEmailAddress() {
  const { currentUser } = useCurrentUser();
  if (!currentUser?.email) return <ActivityIndicatorScreen backgroundColor="white" />;
  return <EmailForm user={currentUser} />;
}

function EmailForm({ user }: { user: AuthenticatedUserInfoFragment }) {
  const close = useCloseScreen();
  const [editUser] = useEditUserMutation();
  const [failure, setFailure] = useState<string>();
  const form = useForm({
    mode: 'onBlur',
    resolver: yupResolver(validationSchema),
    defaultValues: { email: user.email ?? '' },
  });
  const { isSubmitting } = form.formState;

  const save = async ({ email }: { email: string }) => {
    setFailure(undefined);
    try {
      await editUser({
        variables: { input: { user: fromFormValues({ ...toFormValues(user), email }) } },
      });
      close();
    } catch (error) {
      setFailure(errorSentence(error));
    }
  };
  const submit = form.handleSubmit(save);

  return (
    <SafeAreaView flex={1} backgroundColor="white">
      <Form form={form} onSubmit={save}>
        <KeyboardScrollView>
          <SurfaceAwareContainer useTabletMaxWidth alignSelf="center" marginTop="xxxl" rowGap="m">
            <Text role="heading" variant="headline-m" fontWeight="medium">
              Update your email address
            </Text>
            <FormError message={failure} />
            <TextField
              name="email"
              type="email"
              variant="framed"
              textVariant="default"
              withoutFormatting
              paddingVertical="s"
              paddingHorizontal="s"
              accessibilityLabel="Email"
              placeholder="Enter your email address..."
              autoFocus
              returnKeyType="done"
              onSubmitEditing={() => submit()}
            />
            <ActionButton
              variant="primaryAction"
              label="Save"
              disabled={isSubmitting}
              onPress={() => submit()}
            />
            <ActionButton
              variant="secondaryAction"
              label="Cancel"
              disabled={isSubmitting}
              onPress={() => close()}
            />
          </SurfaceAwareContainer>
        </KeyboardScrollView>
      </Form>
    </SafeAreaView>
  );
}
