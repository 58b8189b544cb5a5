import { format } from 'date-fns';
import { FontScale, MEAL_PLAN_DAY_ITEM_HEIGHT } from '@/core/config/constants';
import { dateDisplayFormat } from '@/core/dates/dateDisplayFormat';
import { startOfLocalDay } from '@/core/dates/floatingTime';
import { TextButton } from '@/design/buttons/TextButton';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';

interface DayHeadingProps {
  date: string;
  selectionModeEnabled: boolean;
  onPressAdd: () => void;
}

export function DayHeading({ date, selectionModeEnabled, onPressAdd }: DayHeadingProps) {
  const day = startOfLocalDay(date);
  return (
    <SurfaceAwareContainer
      variant="basicRow"
      height={MEAL_PLAN_DAY_ITEM_HEIGHT}
      justifyContent="space-between"
    >
      <Box role="heading" aria-label={format(day, dateDisplayFormat.fullDayAndMonth)}>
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
      {!selectionModeEnabled && (
        <TextButton
          label="Add meal"
          accessibilityLabel={`Add meal on ${format(day, dateDisplayFormat.fullDayAndMonth)}`}
          hitSlop={12}
          onPress={onPressAdd}
        />
      )}
    </SurfaceAwareContainer>
  );
}
