import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { format } from 'date-fns';
import { dateDisplayFormat } from '@/core/dates/dateDisplayFormat';
import { useCanOpen } from '@/core/navigation/navigationHelpers';
import type { Routes } from '@/core/navigation/routes';
import { reactiveRecipeFlowContext } from '@/core/state/reactiveVariables';
import { Text } from '@/design/primitives/Text';
import { useAddCalendarItem } from '@/features/folders/defaultLists/useAddCalendarItem';
import type { MealEntry } from '../../items/mealEntries';
import { AddListItem } from './AddListItem';
import { ListDisplay } from './ListDisplay';
import { MealItemRow } from './MealItemRow';

interface MealPlanDisplayProps {
  meals: readonly MealEntry[];
  startDate: Date | undefined;
  onClose: () => void;
}

/** What is cooked on a day. */
export function MealPlanDisplay({ meals, startDate = new Date(), onClose }: MealPlanDisplayProps) {
  const { navigate } = useNavigation<NavigationProp<Routes>>();
  const { addMeal } = useAddCalendarItem();
  const canOpen = useCanOpen();
  const openRecipe = (meal: MealEntry) => {
    const { id: recipeId, listId, discussion } = meal;
    reactiveRecipeFlowContext({
      variant: 'viewFromMealPlan',
      mealCategoryType: undefined,
      mealPlanListId: listId ?? undefined,
      mealPlanItem: meal,
    });
    const externalChatId = discussion?.externalChatId ?? '';
    navigate('Discussion', {
      externalChatId,
      screen: 'RecipeDetailsNavigator',
      params: { externalChatId, listId: listId ?? '', recipeId, variant: 'default', disableEditing: true },
    });
  };
  return (
    <ListDisplay
      onClose={onClose}
      header={
        <>
          <Text fontWeight="bold">{`Meal plan for ${format(startDate, dateDisplayFormat.fullMonthAndDay)}`}</Text>
          {canOpen('RecipeSearch') && (
            <AddListItem label="Add meal" onPress={() => addMeal({ date: startDate.toISOString() })} />
          )}
        </>
      }
    >
      {meals.map((meal) => (
        <MealItemRow
          key={meal.key}
          item={meal}
          onPress={meal.recipe && canOpen('RecipeSearch') ? () => openRecipe(meal) : undefined}
        />
      ))}
    </ListDisplay>
  );
}
