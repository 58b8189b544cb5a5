import { type RouteProp, useRoute } from '@react-navigation/native';
import { useForm, useWatch } from 'react-hook-form';
import { openRoute } from '@/core/navigation/navigationRef';
import type { Routes } from '@/core/navigation/routes';
import { Analytics } from '@/core/reporting/analytics';
import { emitEvent } from '@/core/state/eventBus';
import { Form } from '@/design/forms/Form';
import { HeaderFormButtons } from '@/design/headers/HeaderFormButtons';
import { useGoBack } from '@/design/headers/useGoBack';
import { Text } from '@/design/primitives/Text';
import { useNotificationContext } from '@/design/toasts/NotificationContext';
import { useDiscussionByExternalChatId } from '@/features/folders/data/folderLookups';
import { useAddItems } from '@/features/lists/shoppingList/useAddItems';
import { useListItem } from '../record/useListItem';
import { createShoppingListInputFromRecipeIngredients } from '../text/shoppingInput';
import { useSaveOnce } from '../useSaveOnce';
import { type Ingredient, IngredientSelectList } from './IngredientSelectList';
import { useMealPlanIngredients } from './useMealPlanIngredients';
import { useSelectList } from './useSelectList';
import { useShoppingLists } from './useShoppingLists';

/** Sends ingredients of one recipe, or of some planned meals, to a shopping list of the folder. */
export function AddToShoppingList() {
  const { params } = useRoute<RouteProp<Routes, 'AddToShoppingList'>>();
  const { recipeId, listId: mealPlanId, mealPlanItemIds, externalChatId } = params;
  const { listItem: recipe, loading } = useListItem(recipeId);
  const planned = useMealPlanIngredients(recipeId ? undefined : mealPlanId, mealPlanItemIds);
  const ofRecipe = loading && !recipe.id ? undefined : createShoppingListInputFromRecipeIngredients([recipe]);

  const form = useForm<{ ingredients: readonly Ingredient[] }>({ defaultValues: { ingredients: [] } });
  const selected = useWatch({ control: form.control, name: 'ingredients' });
  const { discussion } = useDiscussionByExternalChatId({ externalChatId });
  const { findLists, makeList } = useShoppingLists(discussion?.id);
  const addItems = useAddItems();
  const { notify, clearAll } = useNotificationContext();
  const { isSaving, save } = useSaveOnce();
  const goBack = useGoBack();

  const tellAdded = (listId: string, count: number) =>
    notify({
      icon: 'ListCheck',
      iconColor: 'white',
      textColor: 'white',
      description: (
        <Text color="white">
          {`${count} ${count === 1 ? 'ingredient was' : 'ingredients were'} successfully added to your `}
          <Text color="white" underline>
            shopping list.
          </Text>
        </Text>
      ),
      shouldPersist: true,
      onPress: () => {
        clearAll();
        openRoute('Discussion', { screen: 'ShoppingList', params: { listId, externalChatId } });
      },
    });
  const handleSelectList = async (listId: string) => {
    const { ingredients } = form.getValues();
    await addItems(listId, ingredients);
    Analytics.track('add_ingredients_to_shopping_list', { from: recipeId ? 'recipe' : 'meal plan' });
    tellAdded(listId, ingredients.length);
    if (!recipeId) emitEvent('toggleMealPlanSelectionMode');
    goBack();
  };
  const [SelectListMenu, selectList] = useSelectList((listId) => save(() => handleSelectList(listId)));
  const submit = () =>
    save(async () => {
      const lists = await findLists();
      if (lists.length > 1) selectList(lists);
      else await handleSelectList(lists[0]?.id ?? (await makeList()));
    });

  return (
    <Form form={form} onSubmit={submit}>
      <HeaderFormButtons
        variant="modalCenteredTitle"
        title="Add to list"
        leftButtonLabel="Cancel"
        saveButtonLabel="Done"
        saveButtonDisabled={selected.length === 0 || isSaving}
      />
      <IngredientSelectList
        ingredients={recipeId ? ofRecipe : planned.ingredients}
        selected={selected}
        onSelect={(ingredients) => form.setValue('ingredients', ingredients)}
        onEndReached={() => {
          if (planned.hasNextPage)
            planned.fetchMore({ variables: { after: planned.cursor } }).catch(() => {});
        }}
      />
      <SelectListMenu />
    </Form>
  );
}
