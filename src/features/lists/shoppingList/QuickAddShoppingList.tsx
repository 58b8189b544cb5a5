import { type RouteProp, useRoute } from '@react-navigation/native';
import { useForm, useWatch } from 'react-hook-form';
import type { Routes } from '@/core/navigation/routes';
import { Form } from '@/design/forms/Form';
import { HeaderFormButtons } from '@/design/headers/HeaderFormButtons';
import { useGoBack } from '@/design/headers/useGoBack';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import type { BulkTaskInput, CreateBulkTasksInput } from '@/graphql/operations.generated';
import { isSameItem, QuickAddForm } from './QuickAddForm';
import { useAddItems } from './useAddItems';

/** Adds items that the family often buys. */
export function QuickAddShoppingList() {
  const { listId } = useRoute<RouteProp<Routes, 'QuickAddShoppingList'>>().params;
  const form = useForm<CreateBulkTasksInput>({ defaultValues: { itemsInput: [], listId } });
  const addItems = useAddItems();
  const goBack = useGoBack();
  const sayNotSaved = useNotSavedNotice();
  const isEmpty = useWatch({ control: form.control, name: 'itemsInput' }).length === 0;

  const add = async ({ itemsInput }: CreateBulkTasksInput) => {
    try {
      await addItems(listId, itemsInput);
      const isAdded = (item: BulkTaskInput) => itemsInput.some((added) => isSameItem(added, item));
      const tickedSince = form.getValues('itemsInput').filter((item) => !isAdded(item));
      form.setValue('itemsInput', tickedSince);
      if (tickedSince.length === 0) goBack();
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
