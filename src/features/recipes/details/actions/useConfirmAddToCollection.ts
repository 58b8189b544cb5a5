import { useRef } from 'react';
import { Analytics } from '@/core/reporting/analytics';
import { DEFAULT_ESCAPE_TEXT } from '@/design/menus/optionsMenuTexts';
import { useOptionsMenu } from '@/design/menus/useOptionsMenu';
import { useDiscussionByExternalChatId } from '@/features/folders/data/folderLookups';
import type { RecipeListItemDataFragment } from '@/graphql/operations.generated';
import { initialRecipeFormValues } from '../../form/recipeFormValues';
import { useAddRecipe } from '../../record/useAddRecipe';
import { useRecipeCategories } from '../../record/useRecipeCategories';
import { useCloseRecipeFlow } from '../../useCloseRecipeFlow';
import { useSaveOnce } from '../../useSaveOnce';

/** Asks before a recipe is copied into the box for which it was looked for. */
export function useConfirmAddToCollection(recipe: Partial<RecipeListItemDataFragment>, listId: string) {
  const [Menu, show, hide] = useOptionsMenu('modal');
  const { discussion } = useDiscussionByExternalChatId();
  const { addCategory } = useRecipeCategories('');
  const { handleAddRecipe } = useAddRecipe();
  const { save } = useSaveOnce();
  const closeFlow = useCloseRecipeFlow();
  /** Made by an earlier try. */
  const newCategoryId = useRef<string>(undefined);

  const findCategory = async () => {
    if (listId === recipe.listId) return recipe.section?.id;
    newCategoryId.current ??= await addCategory(discussion?.id, listId, recipe.section?.name);
    return newCategoryId.current;
  };
  const copy = async () => {
    const sectionId = (await findCategory()) ?? null;
    const values = initialRecipeFormValues({ listId, recipeListItem: { ...recipe, sectionId } });
    const copied = await handleAddRecipe(values);
    const { name, photoUrl: image } = copied ?? {};
    Analytics.track('add_recipe', { type: 'copied', name, recipeId: recipe.id, image });
    closeFlow();
  };
  const ask = () =>
    show({
      title: 'An individual copy of this recipe will be added to this recipe box.',
      options: [
        { title: 'Yes, add a copy to this recipe box', onPress: () => save(copy) },
        { title: DEFAULT_ESCAPE_TEXT },
      ],
    });
  return [Menu, ask, hide] as const;
}
