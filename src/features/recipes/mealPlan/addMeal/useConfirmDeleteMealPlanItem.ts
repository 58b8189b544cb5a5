import { isGone } from '@/core/data/errors';
import { reactiveRecipeFlowContext } from '@/core/state/reactiveVariables';
import { useGoBack } from '@/design/headers/useGoBack';
import { DEFAULT_CONFIRM_TITLE, DEFAULT_ESCAPE_TEXT } from '@/design/menus/optionsMenuTexts';
import { useOptionsMenu } from '@/design/menus/useOptionsMenu';
import { useSaveOnce } from '../../useSaveOnce';
import { flowDate } from '../mealPlanItem';
import { useModifyMealPlanItem } from '../useModifyMealPlanItem';

/** Asks before the meal of the current flow is taken off its plan. */
export function useConfirmDeleteMealPlanItem(variant = 'default') {
  const [Menu, show] = useOptionsMenu(variant);
  const { handleModifyMealPlanItem } = useModifyMealPlanItem();
  const { save } = useSaveOnce();
  const goBack = useGoBack();

  const remove = async () => {
    const { mealPlanListId, mealPlanItem } = reactiveRecipeFlowContext();
    if (!mealPlanListId || !mealPlanItem) return;
    const { id, key, name, mealCategoryType } = mealPlanItem;
    await handleModifyMealPlanItem({
      listId: mealPlanListId,
      listItemId: id,
      listItemKey: key,
      formValues: { name, mealCategoryType, date: flowDate(mealPlanItem), shouldDelete: true },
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
