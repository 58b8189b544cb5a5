import { useReactiveVar } from '@apollo/client/react';
import { reactiveRecipeFlowContext } from '@/core/state/reactiveVariables';
import { ScreenHeader } from '@/design/headers/ScreenHeader';
import { TextButton } from '@/design/headers/TextButton';

/** Without a handler there is nothing to import. */
export function RecipeWebViewHeader({ onPressAddRecipe }: { onPressAddRecipe: (() => void) | undefined }) {
  const isForPlan = useReactiveVar(reactiveRecipeFlowContext).variant !== 'viewFromRecipe';
  return (
    <ScreenHeader
      variant="modalCenteredTitle"
      LeftAlignedComponent={<TextButton label={isForPlan ? 'Back' : 'Cancel'} useGoBack />}
      RightAlignedComponent={
        <TextButton
          label={isForPlan ? 'Add recipe' : 'Import'}
          disabled={!onPressAddRecipe}
          onPress={onPressAddRecipe}
        />
      }
    />
  );
}
