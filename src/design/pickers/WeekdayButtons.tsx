import { daysOfTheWeek, getDayOfWeekIndexFromZeroSundayIndex } from '@/core/dates/calendarLabels';
import { formattedDays, weekdayIndices } from '@/core/dates/weekdays';
import { Button } from '../buttons/Button';
import { Box } from '../primitives/Box';
import { Text } from '../primitives/Text';
import type { ColorName } from '../theme/styleInputs';

interface WeekdayButtonsProps {
  /** One day or several. */
  type: 'radio' | 'checkbox';
  size: number;
  selectedColor: ColorName;
  color?: ColorName;
  /** 0 is Sunday. */
  isSelected: (weekday: number) => boolean;
  onPress: (weekday: number) => void;
}

/** The days of a week in a row, in the user's order. */
export function WeekdayButtons({
  type,
  size,
  selectedColor,
  color,
  isSelected,
  onPress,
}: WeekdayButtonsProps) {
  const letters = daysOfTheWeek();
  return (
    <Box variant="basicRow" justifyContent="space-between" role={type === 'radio' ? 'radiogroup' : 'group'}>
      {weekdayIndices.map((position) => {
        const weekday = getDayOfWeekIndexFromZeroSundayIndex(position);
        const isChosen = isSelected(weekday);
        return (
          <Button
            key={weekday}
            accessibilityRole={type}
            accessibilityLabel={formattedDays[weekday]}
            aria-checked={isChosen}
            width={size}
            flexShrink={1}
            style={{ aspectRatio: 1, borderRadius: size / 2 }}
            backgroundColor={isChosen ? selectedColor : color}
            onPress={() => onPress(weekday)}
          >
            <Text fontWeight="medium" color={isChosen ? 'white' : 'softBlack'}>
              {letters[position]}
            </Text>
          </Button>
        );
      })}
    </Box>
  );
}
