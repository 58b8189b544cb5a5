import { format } from 'date-fns';
import { FontScale, MEAL_PLAN_DAY_ITEM_HEIGHT } from '@/core/config/constants';
import { dateDisplayFormat } from '@/core/dates/dateDisplayFormat';
import { startOfLocalDay } from '@/core/dates/floatingTime';
import { emitEvent } from '@/core/state/eventBus';
import { Button } from '@/design/buttons/Button';
import { TextButton } from '@/design/buttons/TextButton';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';

interface DayHeadingProps {
  date: string;
  selectionModeEnabled: boolean;
  onPressAdd: () => void;
}

/** A tap shows what else is on that day. */
export function DayHeading({ date, selectionModeEnabled, onPressAdd }: DayHeadingProps) {
  const day = startOfLocalDay(date);
  const name = format(day, dateDisplayFormat.fullDayAndMonth);
  const viewDay = () => emitEvent('viewMealPlanDate', day);
  return (
    <Button isContainer height={MEAL_PLAN_DAY_ITEM_HEIGHT} onPress={viewDay}>
      <SurfaceAwareContainer variant="basicRow" justifyContent="space-between">
        <Box role="heading">
          <Button accessibilityLabel={name} disableFeedback alignItems="flex-start" onPress={viewDay}>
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
            onPress={onPressAdd}
          />
        )}
      </SurfaceAwareContainer>
    </Button>
  );
}
