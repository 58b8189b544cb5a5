import { useController } from 'react-hook-form';
import { daysOfTheWeek, getDayOfWeekIndexFromZeroSundayIndex } from '@/core/dates/calendarLabels';
import { formattedDays, weekdayIndices } from '@/core/dates/weekdays';
import { Button } from '@/design/buttons/Button';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import type { RepeatPickerValues } from './repeatValues';

const SIZE = 36;

/** The weekdays of a weekly rule. */
export function WeekdayPicker() {
  const { field } = useController<RepeatPickerValues, 'byweekday'>({ name: 'byweekday' });
  const letters = daysOfTheWeek();
  const toggle = (day: number) => {
    const others = field.value.filter((other) => other !== day);
    const next = others.length < field.value.length ? others : [...others, day];
    if (next.length > 0) field.onChange(next.sort((a, b) => a - b));
  };
  return (
    <Box variant="basicRow" justifyContent="space-between" paddingVertical="xs">
      {weekdayIndices.map((position) => {
        const fromSunday = getDayOfWeekIndexFromZeroSundayIndex(position);
        const day = (fromSunday + 6) % 7;
        const isSelected = field.value.includes(day);
        return (
          <Button
            key={day}
            accessibilityRole="checkbox"
            accessibilityLabel={formattedDays[fromSunday]}
            aria-checked={isSelected}
            width={SIZE}
            height={SIZE}
            style={{ borderRadius: SIZE / 2 }}
            backgroundColor={isSelected ? 'artichoke' : 'whiteDarkest'}
            onPress={() => toggle(day)}
          >
            <Text color={isSelected ? 'white' : 'softBlack'}>{letters[position]}</Text>
          </Button>
        );
      })}
    </Box>
  );
}
