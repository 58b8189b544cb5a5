import { isGone } from '@/core/data/errors';
import { useGoBack } from '@/design/headers/useGoBack';
import { DEFAULT_CONFIRM_TITLE, DEFAULT_ESCAPE_TEXT } from '@/design/menus/optionsMenuTexts';
import { useOptionsMenu } from '@/design/menus/useOptionsMenu';
import { useSaveOnce } from '../../useSaveOnce';
import { flowDate } from '../mealPlanItem';
import { useModifyMealPlanItem } from '../useModifyMealPlanItem';
import { useFlowMeal } from './useFlowMeal';

/** Asks before the meal of a screen is taken off its plan. */
export function useConfirmDeleteMealPlanItem(variant = 'default') {
  const [Menu, show] = useOptionsMenu(variant);
  const { handleModifyMealPlanItem } = useModifyMealPlanItem();
  const { save } = useSaveOnce();
  const goBack = useGoBack();
  const meal = useFlowMeal();

  const remove = async () => {
    if (!meal?.listId) return;
    const { id, key, listId, name, mealCategoryType } = meal;
    await handleModifyMealPlanItem({
      listId,
      listItemId: id,
      listItemKey: key,
      formValues: { name, mealCategoryType, date: flowDate(meal), shouldDelete: true },
    }).catch((error: unknown) => {
      // Somebody else was faster, or only the answer to the first try was lost.
      if (!isGone(error)) throw error;
    });
    goBack();
  };
  const ask = () =>
    show({
      title: DEFAULT_CONFIRM_TITLE,
      subtitle: 'Once you delete this item, it will be removed from your meal plan.',
      options: [
        { title: 'Yes, delete this item', color: 'red', onPress: () => save(remove) },
        { title: DEFAULT_ESCAPE_TEXT },
      ],
    });
  return [Menu, ask] as const;
}
