import { memo } from 'react';
import {
  FontScale,
  MEAL_PLAN_LIST_HEADER_HEIGHT,
  MEAL_PLAN_MONTH_ITEM_HEIGHT,
} from '@/core/config/constants';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';

export const MonthHeading = memo(function MonthHeading({ label }: { label: string }) {
  return (
    <Box height={MEAL_PLAN_MONTH_ITEM_HEIGHT} justifyContent="center">
      <SurfaceAwareContainer
        height={MEAL_PLAN_LIST_HEADER_HEIGHT}
        justifyContent="flex-end"
        paddingBottom="xs"
        backgroundColor="whiteDarker"
      >
        <Text
          role="heading"
          variant="mealplan-month-heading"
          color="neutralGrey"
          maxFontSizeMultiplier={FontScale.Point3}
        >
          {label}
        </Text>
      </SurfaceAwareContainer>
    </Box>
  );
});
