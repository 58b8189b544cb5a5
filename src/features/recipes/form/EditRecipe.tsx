import { yupResolver } from '@hookform/resolvers/yup';
import { type RouteProp, useRoute } from '@react-navigation/native';
import type { Routes } from '@/core/navigation/routes';
import { Analytics } from '@/core/reporting/analytics';
import { reactiveRecipeFlowContext } from '@/core/state/reactiveVariables';
import { Form } from '@/design/forms/Form';
import type { Press } from '@/design/forms/formMemory';
import { useExitDirtyForm } from '@/design/forms/useExitDirtyForm';
import { useFollowingForm } from '@/design/forms/useFollowingForm';
import { HeaderFormButtons } from '@/design/headers/HeaderFormButtons';
import { useGoBack } from '@/design/headers/useGoBack';
import { ActivityIndicatorScreen } from '@/design/primitives/ActivityIndicatorScreen';
import { useStayWhenGone } from '@/design/toasts/useCloseWhenGone';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import type { RecipeListItemDataFragment } from '@/graphql/operations.generated';
import { useEditRecipe } from '../record/useEditRecipe';
import { useListItem } from '../record/useListItem';
import { RecipeForm } from './RecipeForm';
import {
  initialRecipeFormValues,
  type RecipeFormValues,
  storedRecipeOf,
  validationSchema,
} from './recipeFormValues';
import { inputMethodsOf } from './useSaveNewRecipe';

export function EditRecipe() {
  const { recipeId } = useRoute<RouteProp<Routes, 'EditRecipe'>>().params;
  const { listItem, error } = useListItem(recipeId);
  useStayWhenGone(recipeId, Boolean(listItem.id), error);
  if (!listItem.id) return <ActivityIndicatorScreen backgroundColor="white" />;
  return <EditRecipeForm recipe={listItem} />;
}

function EditRecipeForm({ recipe }: { recipe: Partial<RecipeListItemDataFragment> }) {
  const { externalChatId, listId } = useRoute<RouteProp<Routes, 'EditRecipe'>>().params;
  const form = useFollowingForm<RecipeFormValues>({
    values: initialRecipeFormValues({ listId, recipeListItem: recipe }),
    toInput: storedRecipeOf,
    isKept: true,
    mode: 'onBlur',
    resolver: yupResolver(validationSchema) as never,
  });
  const { showConfirmAction, ConfirmAction } = useExitDirtyForm();
  const { handleEditRecipe } = useEditRecipe();
  const goBack = useGoBack();
  const sayNotSaved = useNotSavedNotice();

  const save = async (press: Press<RecipeFormValues>) => {
    const { values } = press;
    const saved = await handleEditRecipe(values, press, recipe);
    if (!saved?.id) throw new Error("The recipe hasn't been saved");
    const { variant, mealCategoryType } = reactiveRecipeFlowContext();
    Analytics.track('edit_recipe', {
      name: saved.name,
      recipeId: saved.id,
      image: values.photoUrl,
      ...inputMethodsOf(values),
    });
    if (variant === 'viewFromMealPlan')
      Analytics.track('edit_meal_plan_item', { mealCategoryType, name: values.name, recipeId: values.id });
  };
  const submit = (values: RecipeFormValues) => {
    const press = form.press(values);
    return press.save(() => save(press), { tell: sayNotSaved, close: goBack });
  };
  return (
    <Form form={form} onSubmit={submit}>
      <HeaderFormButtons
        variant="modalCenteredTitle"
        backgroundColor="white"
        title="Edit recipe"
        leftButtonLabel="Cancel"
        saveButtonLabel="Done"
        onLeaveDirtyForm={() => showConfirmAction()}
      />
      <RecipeForm variant="edit" externalChatId={externalChatId} listId={listId} />
      <ConfirmAction variant="modal" />
    </Form>
  );
}
