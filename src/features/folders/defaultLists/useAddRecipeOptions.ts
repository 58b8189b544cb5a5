import { openRoute } from '@/core/navigation/navigationRef';
import type { RouteName } from '@/core/navigation/routes';
import { reactiveRecipeFlowContext } from '@/core/state/reactiveVariables';
import { useConfirmAction } from '@/design/menus/useConfirmAction';

interface Target {
  listId: string;
  externalChatId: string;
  showToastOnAdd?: boolean | undefined;
}

const WAYS: readonly [text: string, route: RouteName, screen: string][] = [
  ['Enter manually', 'RecipeForm', 'AddRecipe'],
  ['Import from the web', 'RecipeSearch', 'Import'],
  ['Search your recipes', 'RecipeSearch', 'Search'],
];

export function useAddRecipeOptions() {
  const [confirmAction] = useConfirmAction();
  return {
    showAddRecipeOptions({ listId, externalChatId, showToastOnAdd = false }: Target): void {
      confirmAction(
        { title: 'Add a recipe', options: WAYS.map(([text]) => text) },
        WAYS.map(([, route, screen]) => () => {
          reactiveRecipeFlowContext({
            variant: 'viewFromRecipe',
            mealCategoryType: undefined,
            showToastOnAdd,
          });
          openRoute(route, { screen, params: { listId, externalChatId } });
        }),
      );
    },
  };
}
