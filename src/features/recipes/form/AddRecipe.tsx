import { yupResolver } from '@hookform/resolvers/yup';
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useRef } from 'react';
import { useWatch } from 'react-hook-form';
import { OTHER_CATEGORY_ITEM } from '@/core/config/constants';
import type { Routes } from '@/core/navigation/routes';
import { Form } from '@/design/forms/Form';
import type { Press } from '@/design/forms/formMemory';
import { useExitDirtyForm } from '@/design/forms/useExitDirtyForm';
import { useFollowingForm } from '@/design/forms/useFollowingForm';
import { HeaderFormButtons, type HeaderFormButtonsProps } from '@/design/headers/HeaderFormButtons';
import { usePickerResult } from '@/design/pickers/usePickerResult';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import { useCloseRecipeFlow } from '../useCloseRecipeFlow';
import type { ImportedRecipe } from '../webImport/schemaOrgRecipe';
import { RecipeForm } from './RecipeForm';
import {
  initialRecipeFormValues,
  type RecipeFormValues,
  storedRecipeOf,
  validationSchema,
} from './recipeFormValues';
import { useSaveNewRecipe } from './useSaveNewRecipe';

/** A new recipe, typed in or completed from a web page. It is saved once its category is chosen. */
export function AddRecipe() {
  const { navigate } = useNavigation();
  const { externalChatId, listId, ...params } = useRoute<RouteProp<Routes, 'AddRecipe'>>().params;
  const importedRecipe = params.importedRecipe as ImportedRecipe | undefined;
  const form = useFollowingForm<RecipeFormValues>({
    defaultValues: initialRecipeFormValues({ listId, importedRecipe }),
    toInput: storedRecipeOf,
    mode: 'onBlur',
    resolver: yupResolver(validationSchema) as never,
  });
  const { showConfirmAction, ConfirmAction } = useExitDirtyForm();
  const closeFlow = useCloseRecipeFlow();
  const sayNotSaved = useNotSavedNotice();
  const saveNewRecipe = useSaveNewRecipe(importedRecipe ? 'imported' : 'manual');
  /** What waits for its category, and how to wait for the next one. */
  const pending = useRef<{ press: Press<RecipeFormValues>; expectNext: () => void }>(undefined);

  const save = async (categoryId: string) => {
    if (!pending.current) return;
    const { press, expectNext } = pending.current;
    const sectionId = categoryId === OTHER_CATEGORY_ITEM.id ? null : categoryId;
    await press.save(() => saveNewRecipe({ ...press.values, sectionId }), {
      tell(error) {
        expectNext();
        return sayNotSaved(error);
      },
      close: closeFlow,
    });
  };
  const expectCategory = usePickerResult('selectRecipeCategory', save);
  const chooseCategory = (values: RecipeFormValues) => {
    pending.current = { press: form.press(values), expectNext: expectCategory };
    expectCategory();
    navigate('CategoryPicker', { externalChatId, listId });
  };

  return (
    <Form form={form} onSubmit={chooseCategory}>
      <AddRecipeHeader
        leftButtonLabel={importedRecipe ? 'Back' : 'Cancel'}
        onLeaveDirtyForm={() => showConfirmAction()}
      />
      <RecipeForm
        variant="add"
        externalChatId={externalChatId}
        listId={listId}
        autofocus={!importedRecipe?.name}
      />
      <ConfirmAction variant="modal" />
    </Form>
  );
}

type AddRecipeHeaderProps = Pick<HeaderFormButtonsProps, 'leftButtonLabel' | 'onLeaveDirtyForm'>;

function AddRecipeHeader(props: AddRecipeHeaderProps) {
  const name = useWatch<RecipeFormValues, 'name'>({ name: 'name' });
  return (
    <HeaderFormButtons
      variant="modalCenteredTitle"
      backgroundColor="white"
      title="Add a recipe"
      saveButtonLabel="Next"
      saveButtonDisabled={!name}
      {...props}
    />
  );
}
