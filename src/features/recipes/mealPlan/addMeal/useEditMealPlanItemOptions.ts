import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import type { Routes } from '@/core/navigation/routes';
import { useOptionsMenu } from '@/design/menus/useOptionsMenu';
import { flowDate } from '../mealPlanItem';
import { useFlowMeal } from './useFlowMeal';

export function useEditMealPlanItemOptions(onPressDelete: () => void) {
  const { navigate } = useNavigation();
  const { params } = useRoute<RouteProp<Routes, 'AddToMealPlan'>>();
  const item = useFlowMeal();
  const [Menu, show] = useOptionsMenu('modal');
  const showOptions = () =>
    show({
      options: [
        {
          icon: 'ArrowShuffle',
          title: 'Switch date',
          onPress: () => navigate('MealPlanItemDateSelector', { ...params, item, date: flowDate(item) }),
        },
        { icon: 'TrashBin', title: 'Remove from this meal plan', onPress: onPressDelete },
      ],
    });
  return [Menu, showOptions] as const;
}
