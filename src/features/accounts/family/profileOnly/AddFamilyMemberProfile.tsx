import { yupResolver } from '@hookform/resolvers/yup';
import { useCloseScreen } from '@/core/navigation/navigationHelpers';
import { Form } from '@/design/forms/Form';
import { useFollowingForm } from '@/design/forms/useFollowingForm';
import { HeaderFormButtons } from '@/design/headers/HeaderFormButtons';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import { FamilyMemberProfileForm } from './FamilyMemberProfileForm';
import { initialValues, type NewProfileValues, validationSchema } from './profileValues';
import { useProfileUser } from './useProfileUser';

export function AddFamilyMemberProfile() {
  // With the question beneath, which is answered by now.
  const close = useCloseScreen(2);
  const { createProfileUser } = useProfileUser();
  const sayNotSaved = useNotSavedNotice();
  const form = useFollowingForm({
    mode: 'onBlur',
    resolver: yupResolver(validationSchema),
    defaultValues: initialValues,
  });
  const save = (values: NewProfileValues) =>
    form.press(values).save(() => createProfileUser(values), { tell: sayNotSaved, close });
  return (
    <Form form={form} onSubmit={save}>
      <HeaderFormButtons variant="centeredTitle" title="New profile" leftButtonLabel="Cancel" />
      <FamilyMemberProfileForm />
    </Form>
  );
}
