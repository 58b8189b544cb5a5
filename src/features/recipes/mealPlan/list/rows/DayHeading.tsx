import { format } from 'date-fns';
import { memo } from 'react';
import { FontScale, MEAL_PLAN_DAY_ITEM_HEIGHT } from '@/core/config/constants';
import { dateDisplayFormat } from '@/core/dates/dateDisplayFormat';
import { startOfLocalDay } from '@/core/dates/floatingTime';
import { emitEvent } from '@/core/state/eventBus';
import { Button } from '@/design/buttons/Button';
import { TextButton } from '@/design/buttons/TextButton';
import { useSurfaceAwareGutters } from '@/design/layout/useSurfaceAwareGutters';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { spacing } from '@/design/theme/tokens';

interface DayHeadingProps {
  date: string;
  selectionModeEnabled: boolean;
  onPressAdd: (date: string) => void;
}

/** A tap shows what else is on that day. */
export const DayHeading = memo(function DayHeading({
  date,
  selectionModeEnabled,
  onPressAdd,
}: DayHeadingProps) {
  const gutter = useSurfaceAwareGutters();
  const day = startOfLocalDay(date);
  const name = format(day, dateDisplayFormat.fullDayAndMonth);
  return (
    <Box justifyContent="center">
      <Box role="heading">
        <Button
          accessibilityLabel={name}
          height={MEAL_PLAN_DAY_ITEM_HEIGHT}
          alignItems="flex-start"
          paddingHorizontal={gutter}
          onPress={() => emitEvent('viewMealPlanDate', day)}
        >
          <Box>
            <Text
              variant="display-xxl"
              fontWeight="bold"
              lineHeight={36}
              maxFontSizeMultiplier={FontScale.Point1}
            >
              {format(day, dateDisplayFormat.dayNumber)}
            </Text>
            <Text variant="metadata-m" color="greyDarkest" maxFontSizeMultiplier={FontScale.Point2}>
              {format(day, dateDisplayFormat.abbreviatedDayOfTheWeek)}
            </Text>
          </Box>
        </Button>
      </Box>
      {!selectionModeEnabled && (
        <TextButton
          label="Add meal"
          accessibilityLabel={`Add meal on ${name}`}
          hitSlop={12}
          position="absolute"
          right={spacing[gutter]}
          onPress={() => onPressAdd(date)}
        />
      )}
    </Box>
  );
});
