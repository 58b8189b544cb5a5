import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useCanOpen } from '@/core/navigation/navigationHelpers';
import type { Routes } from '@/core/navigation/routes';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import type { OptionItemProps } from '@/design/menus/OptionItem';
import { useOptionsMenu } from '@/design/menus/useOptionsMenu';
import type { RecipeListItemDataFragment } from '@/graphql/operations.generated';
import { useConfirmDeleteMealPlanItem } from '../../mealPlan/addMeal/useConfirmDeleteMealPlanItem';
import { useFlowMeal } from '../../mealPlan/addMeal/useFlowMeal';
import { flowDate } from '../../mealPlan/mealPlanItem';
import { RecipeDetailsHeader } from '../RecipeDetailsHeader';
import { shareRecipe } from './shareRecipe';
import { useConfirmDeleteRecipe } from './useConfirmDeleteRecipe';

/** The header of a recipe on a screen of its own, with all that can be done to it. */
export function DetailsScreenUI({ recipe }: { recipe: Partial<RecipeListItemDataFragment> }) {
  const { navigate } = useNavigation();
  const { params } = useRoute<RouteProp<Routes, 'RecipeDetailsNavigator'>>();
  const meal = useFlowMeal();
  const canOpen = useCanOpen();
  const [OptionsMenu, showOptions] = useOptionsMenu();
  const [DeleteMenu, confirmDelete] = useConfirmDeleteRecipe(recipe);
  const [RemoveMenu, confirmRemove] = useConfirmDeleteMealPlanItem();
  const { id: recipeId, listId, name, photoUrl, discussion } = recipe;
  const { externalChatId, disableEditing } = params;
  const folder = discussion?.externalChatId;

  // A planned meal may come from a box that not everybody can open.
  const edit: OptionItemProps[] =
    recipeId && listId && folder
      ? [
          {
            icon: 'Pencil',
            title: 'Edit this recipe',
            onPress: () =>
              navigate('RecipeForm', {
                screen: 'EditRecipe',
                params: { externalChatId: folder, listId, recipeId },
              }),
          },
        ]
      : [];
  const switchDate = () => {
    const planned = { ...params, listId: meal?.listId ?? params.listId, date: flowDate(meal), item: meal };
    navigate('RecipeSearch', { screen: 'MealPlanItemDateSelector', params: planned });
  };
  const options: OptionItemProps[] = meal
    ? [
        { icon: 'ArrowShuffle', title: 'Switch date', onPress: switchDate },
        ...edit,
        { icon: 'TrashBin', title: 'Remove from this meal plan', onPress: confirmRemove },
      ]
    : [
        { icon: 'ArrowUpFromBracket', title: 'Share this recipe', onPress: () => shareRecipe(recipe) },
        ...edit,
        { icon: 'Trash', title: 'Delete this recipe', onPress: confirmDelete },
      ];

  useScreenHeader(
    <RecipeDetailsHeader
      hasButtons
      background={discussion?.background}
      name={name}
      photoUrl={photoUrl}
      optionsLabel={meal ? 'Edit' : 'Options'}
      onPressOptions={recipeId && !disableEditing ? () => showOptions({ options }) : undefined}
      onPressShop={
        recipeId && canOpen('AddToShoppingList')
          ? () => navigate('AddToShoppingList', { recipeId, externalChatId })
          : undefined
      }
    />,
  );
  return (
    <>
      <OptionsMenu />
      <DeleteMenu />
      <RemoveMenu />
    </>
  );
}
