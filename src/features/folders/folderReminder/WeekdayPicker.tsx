import { useController } from 'react-hook-form';
import { formattedDays, weekdayIndices } from '@/app/config/weekdays';
import {
  daysOfTheWeek,
  getDayOfWeekIndexFromZeroSundayIndex,
} from '@/features/calendar/dates/calendarLabels';
import { Button } from '@/shared/components/buttons/Button';
import { Box } from '@/shared/components/primitives/Box';
import { Text } from '@/shared/components/primitives/Text';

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
