import { Button } from '@/design/buttons/Button';
import { getAspectHeightFromWidth } from '@/design/images/aspectRatio';
import { RecipeCollectionHeaderImage } from '@/design/images/RecipeCollectionHeaderImage';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { borderRadii } from '@/design/theme/tokens';
import { getCalendarItemColors } from '../../items/calendarItem';
import type { MealEntry } from '../../items/mealEntries';

const WIDTH = 60;
const photo = {
  width: WIDTH,
  height: getAspectHeightFromWidth(WIDTH, '3:2'),
  borderRadius: borderRadii.recipeCard,
};

export function MealItemRow({ item, onPress }: { item: MealEntry; onPress: (() => void) | undefined }) {
  const { backgroundColor, textColor } = getCalendarItemColors(item);
  return (
    <Button
      variant="unstyled"
      disabled={!onPress}
      disabledOpacity={1}
      borderRadius="calendarScheduleItem"
      style={{ backgroundColor }}
      onPress={onPress}
    >
      <Box variant="basicRow" padding="s" columnGap="s" alignSelf="stretch">
        <RecipeCollectionHeaderImage
          variant="small"
          background="grey"
          photoUrl={item.recipe?.photoUrl}
          style={photo}
        />
        <Text variant="subtext" fontWeight="bold" numberOfLines={2} flexShrink={1} hexColor={textColor}>
          {item.name}
        </Text>
      </Box>
    </Button>
  );
}
