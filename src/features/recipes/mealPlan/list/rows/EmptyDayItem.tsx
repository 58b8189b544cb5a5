import { memo } from 'react';
import { FontScale, MEAL_PLAN_EMPTY_ITEM_HEIGHT } from '@/core/config/constants';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';

export const EmptyDayItem = memo(function EmptyDayItem() {
  return (
    <Box height={MEAL_PLAN_EMPTY_ITEM_HEIGHT} alignItems="center" justifyContent="center">
      <Text color="greyDarkest" maxFontSizeMultiplier={FontScale.Point3}>
        No meals added for this day.
      </Text>
    </Box>
  );
});
