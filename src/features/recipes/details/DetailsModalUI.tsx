import { useReactiveVar } from '@apollo/client/react';
import { type RouteProp, useRoute } from '@react-navigation/native';
import type { Routes } from '@/core/navigation/routes';
import { reactiveRecipeFlowContext } from '@/core/state/reactiveVariables';
import { OptionMenuModalHeaderOverlay } from '@/design/headers/OptionMenuModalHeaderOverlay';
import { ScreenHeader } from '@/design/headers/ScreenHeader';
import { TextButton } from '@/design/headers/TextButton';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { Box } from '@/design/primitives/Box';
import { useDiscussionByExternalChatId } from '@/features/folders/data/folderLookups';
import type { RecipeListItemDataFragment } from '@/graphql/operations.generated';
import { useConfirmAddToCollection } from './actions/useConfirmAddToCollection';
import type { ShownRecipe } from './DetailsContent';
import { RecipeDetailsHeader } from './RecipeDetailsHeader';
import { useAddMeal } from './useAddMeal';

/** The header of a recipe that was found or suggested, with the button that takes it. */
export function DetailsModalUI({ recipe }: { recipe: ShownRecipe }) {
  const { params } = useRoute<RouteProp<Routes, 'RecipeDetailsNavigator'>>();
  const { listId, pendingRecipe, disableEditing } = params;
  const { mealPlanListId } = useReactiveVar(reactiveRecipeFlowContext);
  const { discussion: folder } = useDiscussionByExternalChatId();
  const saved: Partial<RecipeListItemDataFragment> = pendingRecipe ? {} : recipe;
  const [BoxMenu, addMeal, isSaving] = useAddMeal(folder?.id);
  const [CopyMenu, confirmCopy] = useConfirmAddToCollection(saved, listId);

  const add = mealPlanListId
    ? { label: 'Add meal', onPress: () => addMeal(recipe, Boolean(pendingRecipe)) }
    : { label: 'Add to box', onPress: confirmCopy };
  useScreenHeader(
    <Box>
      <ScreenHeader
        titleWidthRatio={0}
        LeftAlignedComponent={<TextButton label="Back" useGoBack />}
        RightAlignedComponent={
          recipe.id && !disableEditing ? <TextButton disabled={isSaving} {...add} /> : undefined
        }
      />
      <RecipeDetailsHeader
        background={pendingRecipe ? folder?.background : saved.discussion?.background}
        name={recipe.name}
        photoUrl={recipe.photoUrl}
      />
      <OptionMenuModalHeaderOverlay variant="modalCenteredTitle" height="100%" />
    </Box>,
  );
  return (
    <>
      <BoxMenu />
      {!mealPlanListId && <CopyMenu />}
    </>
  );
}
