import { useNavigation } from '@react-navigation/native';
import type { OptionItemProps } from '@/design/menus/OptionItem';
import { useConfirmDeleteList } from '@/features/lists/listActions/useConfirmDeleteList';
import { useToolOptions } from '@/features/lists/listActions/useToolOptions';

interface MealPlanOptions {
  listId: string;
  externalChatId: string;
  favorite: boolean;
  showRenamePrompt: () => void;
  onPressShop: () => void;
}

const listType = 'MealPlan';

/** The menu of a meal plan. */
export function useMealPlanOptionsMenu({
  listId,
  externalChatId,
  favorite,
  showRenamePrompt,
  onPressShop,
}: MealPlanOptions): OptionItemProps[] {
  const { navigate } = useNavigation();
  const { bookmark, move, destroy } = useToolOptions({ listId, listType, externalChatId, favorite });
  const [confirmDelete] = useConfirmDeleteList({ listId, listType });
  return [
    bookmark,
    {
      icon: 'Bell',
      title: 'Set a reminder',
      onPress: () =>
        navigate('MealPlanReminderFormNavigator', {
          screen: 'MealPlanReminder',
          params: { listId, externalChatId },
        }),
    },
    { icon: 'ShoppingBasketPlus', title: 'Add meals to shopping list', onPress: onPressShop },
    ...move,
    { icon: 'Pencil', title: 'Rename this meal plan', onPress: showRenamePrompt },
    destroy(confirmDelete),
  ];
}
