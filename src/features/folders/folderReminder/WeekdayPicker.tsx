import { useController } from 'react-hook-form';
import { daysOfTheWeek, getDayOfWeekIndexFromZeroSundayIndex } from '@/core/dates/calendarLabels';
import { formattedDays, weekdayIndices } from '@/core/dates/weekdays';
import { Button } from '@/design/buttons/Button';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';

interface WeekdayPickerProps {
  /** The field holds a weekday; 0 is Sunday. */
  name: string;
  buttonSize?: number;
}

export function WeekdayPicker({ name, buttonSize = 40 }: WeekdayPickerProps) {
  const { field } = useController({ name });
  const letters = daysOfTheWeek();
  return (
    <Box variant="basicRow" justifyContent="space-between" role="radiogroup">
      {weekdayIndices.map((position) => {
        const weekday = getDayOfWeekIndexFromZeroSundayIndex(position);
        const isSelected = weekday === field.value;
        return (
          <Button
            key={weekday}
            accessibilityRole="radio"
            accessibilityLabel={formattedDays[weekday]}
            aria-checked={isSelected}
            width={buttonSize}
            height={buttonSize}
            style={{ borderRadius: buttonSize / 2 }}
            backgroundColor={isSelected ? 'softBlack' : undefined}
            onPress={() => field.onChange(weekday)}
          >
            <Text fontWeight="medium" color={isSelected ? 'white' : 'softBlack'}>
              {letters[position]}
            </Text>
          </Button>
        );
      })}
    </Box>
  );
}
