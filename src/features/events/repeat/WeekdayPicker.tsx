import { useController } from 'react-hook-form';
import { WeekdayButtons } from '@/design/pickers/WeekdayButtons';
import { Box } from '@/design/primitives/Box';
import type { RepeatPickerValues } from './repeatValues';

/** Recurrence rules count from Monday. */
const fromMonday = (weekday: number) => (weekday + 6) % 7;

/** The weekdays of a weekly rule: once chosen, at least one stays. */
export function WeekdayPicker() {
  const { field } = useController<RepeatPickerValues, 'byweekday'>({ name: 'byweekday' });
  const toggle = (day: number) => {
    const others = field.value.filter((other) => other !== day);
    const next = others.length < field.value.length ? others : [...others, day];
    if (next.length > 0) field.onChange(next.sort((a, b) => a - b));
  };
  return (
    <Box paddingVertical="xs">
      <WeekdayButtons
        type="checkbox"
        size={36}
        selectedColor="artichoke"
        color="whiteDarkest"
        isSelected={(weekday) => field.value.includes(fromMonday(weekday))}
        onPress={(weekday) => toggle(fromMonday(weekday))}
      />
    </Box>
  );
}
