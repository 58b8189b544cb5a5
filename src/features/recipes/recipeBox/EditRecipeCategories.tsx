import { type RouteProp, useRoute } from '@react-navigation/native';
import { useForm, useFormContext } from 'react-hook-form';
import type { Routes } from '@/core/navigation/routes';
import { TextButton } from '@/design/buttons/TextButton';
import { Form, useSubmitForm } from '@/design/forms/Form';
import { TextField } from '@/design/forms/TextField';
import { HeaderFormButtons } from '@/design/headers/HeaderFormButtons';
import { useGoBack } from '@/design/headers/useGoBack';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { Box } from '@/design/primitives/Box';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import { useDiscussionByExternalChatId } from '@/features/folders/data/folderLookups';
import { useAddSection } from '@/features/lists/sections/useAddSection';
import { keepFieldFocus } from '@/platform/focus/keepFieldFocus';
import { useKeyboardShown } from '@/platform/keyboard/useKeyboardShown';
import { CategoryList } from './CategoryList';
import { CATEGORY_INPUT_HEIGHT } from './sizes';

/** Adds, renames, sorts and deletes the categories of a recipe box. */
export function EditRecipeCategories() {
  const { listId } = useRoute<RouteProp<Routes, 'EditRecipeCategories'>>().params;
  const { discussion } = useDiscussionByExternalChatId();
  const form = useForm({ defaultValues: { newCategoryName: '' } });
  const { handleAddSection } = useAddSection();
  const sayNotSaved = useNotSavedNotice();

  const add = ({ newCategoryName }: { newCategoryName: string }) => {
    form.setValue('newCategoryName', '');
    return handleAddSection(discussion?.id, listId, newCategoryName, '').catch((error) => {
      sayNotSaved(error);
      if (!form.getValues('newCategoryName')) form.setValue('newCategoryName', newCategoryName);
    });
  };
  return (
    <Box flex={1} backgroundColor="white">
      <Form form={form} onSubmit={add}>
        <EditRecipeCategoriesHeader />
        <CategoryInput isSubmitting={form.formState.isSubmitting} />
      </Form>
      <CategoryList listId={listId} />
    </Box>
  );
}

/** On a phone both buttons first close the keyboard, which ends the edit of a name. */
function EditRecipeCategoriesHeader() {
  const goBack = useGoBack();
  const isKeyboardShown = useKeyboardShown();
  const submit = useSubmitForm();
  const { getValues } = useFormContext<{ newCategoryName: string }>();
  const leave = () => {
    if (!isKeyboardShown) goBack();
  };
  const addAndLeave = async () => {
    if (getValues('newCategoryName').trim()) await submit();
    // What couldn't be saved is back in its field.
    if (!getValues('newCategoryName').trim()) leave();
  };
  return (
    <HeaderFormButtons
      variant="modalCenteredTitle"
      title="Edit categories"
      leftButtonLabel="Cancel"
      backButtonOverride={leave}
      saveButtonLabel="Done"
      saveButtonDisabled={false}
      saveButtonOverride={addAndLeave}
    />
  );
}

function CategoryInput({ isSubmitting }: { isSubmitting: boolean }) {
  const submit = useSubmitForm();
  return (
    <Box
      height={CATEGORY_INPUT_HEIGHT}
      justifyContent="center"
      backgroundColor="whiteDarker"
      {...keepFieldFocus}
    >
      <SurfaceAwareContainer useTabletMaxWidth alignSelf="center">
        <TextField
          name="newCategoryName"
          variant="framed"
          textVariant="default"
          withoutFormatting
          clearButtonMode="never"
          accessibilityLabel="New category"
          placeholder="Type a new category name"
          returnKeyType="done"
          submitBehavior="submit"
          blurOnSubmit={false}
          paddingHorizontal="m"
          paddingVertical="s"
          frameProps={{ backgroundColor: 'white' }}
          onSubmitEditing={submit}
          RightAlignedComponent={
            <TextButton
              label="Add"
              marginLeft="xs"
              fontWeight="medium"
              hitSlop={12}
              disabled={isSubmitting}
              onPress={submit}
            />
          }
        />
      </SurfaceAwareContainer>
    </Box>
  );
}
