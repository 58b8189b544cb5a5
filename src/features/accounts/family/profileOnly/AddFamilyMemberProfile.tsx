import { yupResolver } from '@hookform/resolvers/yup';
import { useForm } from 'react-hook-form';
import { useCloseScreen } from '@/core/navigation/navigationHelpers';
import { sendError } from '@/core/reporting/crashReporter';
import { Form, type IsCurrent } from '@/design/forms/Form';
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
  const form = useForm({
    mode: 'onBlur',
    resolver: yupResolver(validationSchema),
    defaultValues: initialValues,
  });
  const save = async (values: NewProfileValues, _: unknown, isCurrent: IsCurrent) => {
    try {
      await createProfileUser(values);
      if (isCurrent()) close();
    } catch (error) {
      sendError(error);
      sayNotSaved(error);
    }
  };
  return (
    <Form form={form} onSubmit={save}>
      <HeaderFormButtons variant="centeredTitle" title="New profile" leftButtonLabel="Cancel" />
      <FamilyMemberProfileForm />
    </Form>
  );
}
