import { ScreenHeader } from '@/design/headers/ScreenHeader';
import { TextButton } from '@/design/headers/TextButton';

interface MealPlanSelectionHeaderProps {
  showAddToList: boolean;
  onPressCancel: () => void;
  onPressAddToList: () => void;
}

export const MealPlanSelectionHeader = ({
  showAddToList,
  onPressCancel,
  onPressAddToList,
}: MealPlanSelectionHeaderProps) => (
  <ScreenHeader
    variant="centeredTitle"
    LeftAlignedComponent={<TextButton label="Cancel" onPress={onPressCancel} />}
    RightAlignedComponent={showAddToList ? <TextButton label="Next" onPress={onPressAddToList} /> : undefined}
  />
);
