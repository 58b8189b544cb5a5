import { yupResolver } from '@hookform/resolvers/yup';
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useForm, useWatch } from 'react-hook-form';
import type { Routes } from '@/core/navigation/routes';
import { Analytics } from '@/core/reporting/analytics';
import { TextButton } from '@/design/buttons/TextButton';
import { Form } from '@/design/forms/Form';
import { TextField } from '@/design/forms/TextField';
import { useKeepChanges } from '@/design/forms/useKeepChanges';
import { useGoBack } from '@/design/headers/useGoBack';
import { Box } from '@/design/primitives/Box';
import { useSaveOnce } from '../../useSaveOnce';
import {
  flowDate,
  type MealPlanItemFormValues,
  mealPlanItemValidationSchema,
  toFormValues,
} from '../mealPlanItem';
import { useModifyMealPlanItem } from '../useModifyMealPlanItem';
import { useFlowMeal } from './useFlowMeal';

/** A meal that is only a name: a new one, or the one that the screen was opened for. */
export function RecipeNameForm() {
  const { listId } = useRoute<RouteProp<Routes, 'AddToMealPlan'>>().params;
  const item = useFlowMeal();
  const form = useForm<MealPlanItemFormValues>({
    defaultValues: toFormValues(flowDate(item), item),
    mode: 'onBlur',
    resolver: yupResolver(mealPlanItemValidationSchema) as never,
  });
  useKeepChanges(form.formState.isDirty);
  const name = useWatch({ control: form.control, name: 'name' });
  const { handleModifyMealPlanItem } = useModifyMealPlanItem();
  const { isSaving, save } = useSaveOnce();
  const goBack = useGoBack();

  const saveMeal = async (values: MealPlanItemFormValues) => {
    const date = flowDate(item);
    await handleModifyMealPlanItem({
      listId,
      listItemId: item?.id,
      listItemKey: item?.key,
      formValues: { ...values, date },
    });
    const { mealCategoryType, recipeLink } = values;
    Analytics.track(item ? 'edit_meal_plan_item' : 'add_meal_plan_item', {
      mealCategoryType,
      name: values.name,
      recipeId: null,
      recipeLink: recipeLink || null,
      date,
      dateChanged: false,
    });
    goBack();
  };
  const submit = form.handleSubmit((values) => save(() => saveMeal(values)));
  return (
    <Form form={form}>
      <Box marginHorizontal="m">
        <TextField
          name="name"
          variant="framed"
          textVariant="default"
          withoutFormatting
          clearButtonMode="never"
          returnKeyType="done"
          accessibilityLabel="Meal name"
          placeholder="Simply type a meal name"
          paddingHorizontal="m"
          paddingVertical="s"
          onSubmitEditing={() => submit()}
          RightAlignedComponent={
            name ? (
              <TextButton
                label={item ? 'Done' : 'Add'}
                fontWeight="medium"
                marginLeft="xs"
                hitSlop={44}
                disabled={isSaving}
                onPress={() => submit()}
              />
            ) : undefined
          }
        />
      </Box>
    </Form>
  );
}
