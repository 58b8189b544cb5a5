import { KeyboardScrollView } from '@/design/forms/KeyboardScrollView';
import { ScreenHeader } from '@/design/headers/ScreenHeader';
import { TextButton } from '@/design/headers/TextButton';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { column } from '@/design/layout/SurfaceAwareContainer';
import { Box } from '@/design/primitives/Box';
import { RecipeNameForm } from './RecipeNameForm';
import { useConfirmDeleteMealPlanItem } from './useConfirmDeleteMealPlanItem';
import { useEditMealPlanItemOptions } from './useEditMealPlanItemOptions';

/** A meal without a recipe. */
export function EditMealPlanItemName() {
  const [DeleteMenu, confirmDelete] = useConfirmDeleteMealPlanItem('modal');
  const [OptionsMenu, showOptions] = useEditMealPlanItemOptions(confirmDelete);
  useScreenHeader(<EditMealPlanItemNameHeader onPressOptions={showOptions} />);
  return (
    <>
      <KeyboardScrollView style={{ flex: 1 }}>
        <Box {...column} paddingVertical="m">
          <RecipeNameForm />
        </Box>
      </KeyboardScrollView>
      <OptionsMenu />
      <DeleteMenu />
    </>
  );
}

const EditMealPlanItemNameHeader = ({ onPressOptions }: { onPressOptions: () => void }) => (
  <ScreenHeader
    inColumn
    variant="modalCenteredTitle"
    LeftAlignedComponent={<TextButton label="Cancel" useGoBack />}
    RightAlignedComponent={<TextButton label="Options" onPress={onPressOptions} />}
  />
);
