import { memo } from 'react';
import { FontScale, MEAL_PLAN_RECIPE_ITEM_HEIGHT } from '@/core/config/constants';
import { fromPTTimeToReadableString } from '@/core/dates/recipeTime';
import { Button } from '@/design/buttons/Button';
import { Icon } from '@/design/icons/Icon';
import { getAspectHeightFromWidth } from '@/design/images/aspectRatio';
import { RecipeCollectionHeaderImage } from '@/design/images/RecipeCollectionHeaderImage';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { Box } from '@/design/primitives/Box';
import { Shape } from '@/design/primitives/Shape';
import { Text } from '@/design/primitives/Text';
import { borderRadii } from '@/design/theme/tokens';
import type { MealPlanItemDataFragment } from '@/graphql/operations.generated';
import { RecipeFact } from '../../../card/RecipeFact';
import { useOpenMeal } from '../useOpenMeal';

const PICTURE_WIDTH = 120;
const pictureStyle = {
  width: PICTURE_WIDTH,
  height: getAspectHeightFromWidth(PICTURE_WIDTH, '3:2'),
  borderRadius: borderRadii.recipeCard,
};

interface MealPlanItemProps {
  item: MealPlanItemDataFragment;
  /** The colour of the folder. */
  background: string | null | undefined;
  selectionModeEnabled: boolean;
  isSelected: boolean;
  onSelect: (item: MealPlanItemDataFragment) => void;
}

/** One meal. While ingredients are gathered, only those that have some can be chosen. */
export const MealPlanItem = memo(function MealPlanItem({
  item,
  background,
  selectionModeEnabled,
  isSelected,
  onSelect,
}: MealPlanItemProps) {
  const openMeal = useOpenMeal();
  const { name, recipe } = item;
  const isSelectable = selectionModeEnabled && Boolean(recipe?.ingredients?.trim());
  const isDimmed = selectionModeEnabled && !isSelectable;
  return (
    <Button
      height={MEAL_PLAN_RECIPE_ITEM_HEIGHT}
      accessibilityRole={selectionModeEnabled ? 'checkbox' : 'button'}
      aria-checked={selectionModeEnabled ? isSelected : undefined}
      disabled={isDimmed}
      disabledOpacity={0.6}
      onPress={() => (selectionModeEnabled ? onSelect(item) : openMeal(item))}
    >
      <SurfaceAwareContainer variant="basicRow" columnGap="m">
        <RecipeCollectionHeaderImage
          variant="small"
          background={background || 'white'}
          photoUrl={recipe?.photoUrl}
          style={pictureStyle}
        />
        <Box flex={1} rowGap="xxs">
          <Text numberOfLines={2} ellipsizeMode="tail" maxFontSizeMultiplier={FontScale.Point2}>
            {name}
          </Text>
          <Box variant="basicRow" columnGap="s">
            <RecipeFact icon="Timer" text={fromPTTimeToReadableString(recipe?.totalTime)} />
            <RecipeFact icon="PlateUtensils" text={recipe?.servings} />
          </Box>
        </Box>
        {isSelectable && <CheckMark isSelected={isSelected} />}
      </SurfaceAwareContainer>
    </Button>
  );
});

const CheckMark = ({ isSelected }: { isSelected: boolean }) => (
  <Shape
    variant="circle"
    size={24}
    backgroundColor={isSelected ? 'softBlack' : 'white'}
    borderWidth={1}
    borderColor="softBlack"
  >
    {isSelected && <Icon name="Check" size={14} color="white" />}
  </Shape>
);
