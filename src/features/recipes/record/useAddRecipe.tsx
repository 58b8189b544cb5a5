import { useRetryKeys } from '@/core/data/useRetryKeys';
import { canOpenInFolder } from '@/core/navigation/folderScreens';
import { openRoute } from '@/core/navigation/navigationRef';
import { reactiveRecipeFlowContext } from '@/core/state/reactiveVariables';
import { Text } from '@/design/primitives/Text';
import { useNotificationContext } from '@/design/toasts/NotificationContext';
import { useUpsertListItemMutation } from '@/graphql/operations.generated';
import { type RecipeFormValues, translateFormValuesToMutationInput } from '../form/recipeFormValues';
import { type SavedRecipe, savedRecipeOf } from './useEditRecipe';

export function useAddRecipe() {
  const [upsertListItem] = useUpsertListItemMutation();
  const once = useRetryKeys();
  const { notify, clearAll } = useNotificationContext();

  const tellAdded = ({ listId, discussion }: SavedRecipe) => {
    const externalChatId = discussion?.externalChatId;
    if (!listId || !externalChatId || !reactiveRecipeFlowContext().showToastOnAdd) return;
    const viewBox = () => {
      clearAll();
      openRoute('Discussion', { screen: 'RecipeCollection', params: { listId, externalChatId } });
    };
    const canView = canOpenInFolder('RecipeCollection');
    notify({
      icon: 'CerealBowl',
      iconColor: 'white',
      textColor: 'white',
      title: 'Recipe was added',
      description: canView ? (
        <Text color="white" underline>
          View recipe box
        </Text>
      ) : undefined,
      shouldPersist: true,
      onPress: canView ? viewBox : undefined,
    });
  };

  return {
    /** Makes a new recipe, also of values that come from another one. */
    async handleAddRecipe(values: RecipeFormValues): Promise<SavedRecipe | undefined> {
      const { listId } = values;
      const input = translateFormValuesToMutationInput(values);
      const { data } = await once(listId, (idempotencyKey) =>
        upsertListItem({ variables: { input: { listId, input, idempotencyKey } } }),
      );
      const recipe = savedRecipeOf(data);
      if (recipe) tellAdded(recipe);
      return recipe;
    },
  };
}
