import { yupResolver } from '@hookform/resolvers/yup';
import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useWatch } from 'react-hook-form';
import { errorSentence } from '@/core/data/errors';
import { useCurrentUser } from '@/core/data/useCurrentUser';
import { useCloseScreen } from '@/core/navigation/navigationHelpers';
import type { Routes } from '@/core/navigation/routes';
import { Form } from '@/design/forms/Form';
import { useFollowingForm } from '@/design/forms/useFollowingForm';
import { HeaderFormButtons } from '@/design/headers/HeaderFormButtons';
import { ActivityIndicatorScreen } from '@/design/primitives/ActivityIndicatorScreen';
import { type AuthenticatedUserInfoFragment, useEditUserMutation } from '@/graphql/operations.generated';
import { ProfileForm } from './ProfileForm';
import { fromFormValues, type ProfileValues, toFormValues, validationSchema } from './profileFormValues';

/** Where people change what others see of them, and how they sign in. */
export function EditProfile() {
  const { currentUser } = useCurrentUser();
  return currentUser ? <Profile user={currentUser} /> : <ActivityIndicatorScreen backgroundColor="white" />;
}

function Profile({ user }: { user: AuthenticatedUserInfoFragment }) {
  const navigation = useNavigation<NavigationProp<Routes>>();
  const close = useCloseScreen();
  const [editUser] = useEditUserMutation();
  const [failure, setFailure] = useState<string>();
  const form = useFollowingForm<ProfileValues>({
    mode: 'onBlur',
    resolver: yupResolver(validationSchema),
    values: toFormValues(user),
    toInput: fromFormValues,
  });

  const tell = (error: unknown) => {
    setFailure(errorSentence(error));
    return () => setFailure(undefined);
  };
  const save = (values: ProfileValues) => {
    const press = form.press(values);
    return press.save(
      () =>
        press.send('profile', fromFormValues, ({ idempotencyKey, ...changes }) =>
          editUser({ variables: { input: { user: changes } }, context: { idempotencyKey } }),
        ),
      {
        tell,
        close() {
          const hasNewAddress = values.email !== press.before.email;
          form.reset({ ...values, password: '', passwordConfirmation: '', emailConfirmed: !hasNewAddress });
          if (hasNewAddress) navigation.navigate('ConfirmUserAccount');
          else close();
        },
      },
    );
  };
  return (
    <Form form={form} onSubmit={save}>
      <ProfileFormHeader />
      <ProfileForm user={user} failure={failure} />
    </Form>
  );
}

function ProfileFormHeader() {
  const names = useWatch({ name: ['firstName', 'lastName'] });
  return <HeaderFormButtons variant="centeredTitle" title={names.join(' ')} leftButtonLabel="Back" />;
}
