import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { closeRoute } from '@/core/navigation/navigationHelpers';
import type { Routes } from '@/core/navigation/routes';

const MODALS = ['RecipeSearch', 'RecipeForm'];

/** Closes the modal in which a recipe is found or made, with all stacks in it: what opened it shows again. */
export function useCloseRecipeFlow(): () => void {
  const navigation = useNavigation<NavigationProp<Routes>>();
  return () => {
    for (let level: typeof navigation | undefined = navigation; level; level = level.getParent()) {
      const modal = level.getState().routes.findLast(({ name }) => MODALS.includes(name));
      if (modal) {
        closeRoute(level, modal.key);
        return;
      }
    }
  };
}
