import { openRoute } from '@/core/navigation/navigationRef';
import { reactiveRecipeFlowContext } from '@/core/state/reactiveVariables';
import { useConfirmAction } from '@/design/menus/useConfirmAction';

interface Target {
  listId: string;
  externalChatId: string;
  showToastOnAdd?: boolean | undefined;
}

const WAYS = [
  ['Enter manually', 'RecipeForm', 'AddRecipe'],
  ['Import from the web', 'RecipeSearch', 'Import'],
  ['Search your recipes', 'RecipeSearch', 'Search'],
] as const;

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
