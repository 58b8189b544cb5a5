import { yupResolver } from '@hookform/resolvers/yup';
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { useForm, useWatch } from 'react-hook-form';
import { OTHER_CATEGORY_ITEM } from '@/core/config/constants';
import type { Routes } from '@/core/navigation/routes';
import { Form, type IsCurrent, useHoldForm } from '@/design/forms/Form';
import { useExitDirtyForm } from '@/design/forms/useExitDirtyForm';
import { HeaderFormButtons, type HeaderFormButtonsProps } from '@/design/headers/HeaderFormButtons';
import { usePickerResult } from '@/design/pickers/usePickerResult';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import { useCloseRecipeFlow } from '../useCloseRecipeFlow';
import type { ImportedRecipe } from '../webImport/schemaOrgRecipe';
import { RecipeForm } from './RecipeForm';
import { initialRecipeFormValues, type RecipeFormValues, validationSchema } from './recipeFormValues';
import { useSaveNewRecipe } from './useSaveNewRecipe';

/** A new recipe, typed in or completed from a web page. It is saved once its category is chosen. */
export function AddRecipe() {
  const { navigate } = useNavigation();
  const { externalChatId, listId, ...params } = useRoute<RouteProp<Routes, 'AddRecipe'>>().params;
  const importedRecipe = params.importedRecipe as ImportedRecipe | undefined;
  const form = useForm<RecipeFormValues>({
    defaultValues: initialRecipeFormValues({ listId, importedRecipe }),
    mode: 'onBlur',
    resolver: yupResolver(validationSchema) as never,
  });
  const { showConfirmAction, ConfirmAction } = useExitDirtyForm();
  const closeFlow = useCloseRecipeFlow();
  const sayNotSaved = useNotSavedNotice();
  const saveNewRecipe = useSaveNewRecipe(importedRecipe ? 'imported' : 'manual');
  /** What waits for its category, and how to wait for the next one. */
  const pending = useRef<{ values: RecipeFormValues; isCurrent: IsCurrent; expectNext: () => void }>(
    undefined,
  );
  const [isSaving, setIsSaving] = useState(false);

  const save = async (categoryId: string) => {
    if (!pending.current) return;
    const { values, isCurrent, expectNext } = pending.current;
    const sectionId = categoryId === OTHER_CATEGORY_ITEM.id ? null : categoryId;
    setIsSaving(true);
    try {
      await saveNewRecipe({ ...values, sectionId });
      if (isCurrent()) closeFlow();
    } catch (error) {
      sayNotSaved(error);
      expectNext();
    }
    setIsSaving(false);
  };
  const expectCategory = usePickerResult('selectRecipeCategory', save);
  const chooseCategory = (values: RecipeFormValues, _: unknown, isCurrent: IsCurrent) => {
    pending.current = { values, isCurrent, expectNext: expectCategory };
    expectCategory();
    navigate('CategoryPicker', { externalChatId, listId });
  };

  return (
    <Form form={form} onSubmit={chooseCategory}>
      <AddRecipeHeader
        isSaving={isSaving}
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

interface AddRecipeHeaderProps extends Pick<HeaderFormButtonsProps, 'leftButtonLabel' | 'onLeaveDirtyForm'> {
  isSaving: boolean;
}

function AddRecipeHeader({ isSaving, ...props }: AddRecipeHeaderProps) {
  // Somebody may have come back from the categories meanwhile.
  useHoldForm(isSaving);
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
