import { type RouteProp, useRoute } from '@react-navigation/native';
import { useForm, useWatch } from 'react-hook-form';
import type { Routes } from '@/core/navigation/routes';
import { Form } from '@/design/forms/Form';
import { HeaderFormButtons } from '@/design/headers/HeaderFormButtons';
import { useGoBack } from '@/design/headers/useGoBack';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import { type CreateBulkTasksInput, useCreateBulkTasksMutation } from '@/graphql/operations.generated';
import { QuickAddForm } from './QuickAddForm';

/** Adds items that the family often buys. */
export function QuickAddShoppingList() {
  const { listId } = useRoute<RouteProp<Routes, 'QuickAddShoppingList'>>().params;
  const form = useForm<CreateBulkTasksInput>({ defaultValues: { itemsInput: [], listId } });
  const [createTasks] = useCreateBulkTasksMutation();
  const goBack = useGoBack();
  const sayNotSaved = useNotSavedNotice();
  const isEmpty = useWatch({ control: form.control, name: 'itemsInput' }).length === 0;

  const add = async (input: CreateBulkTasksInput) => {
    try {
      await createTasks({ variables: { input } });
      goBack();
    } catch (error) {
      sayNotSaved(error);
    }
  };
  return (
    <Form form={form} onSubmit={add}>
      <HeaderFormButtons
        variant="modalCenteredTitle"
        backgroundColor="white"
        leftButtonType="dismiss"
        title="Frequently added items"
        titleProps={{ variant: 'subtext', numberOfLines: 2 }}
        saveButtonLabel="Add to list"
        saveButtonDisabled={isEmpty || form.formState.isSubmitting}
      />
      <QuickAddForm />
    </Form>
  );
}
