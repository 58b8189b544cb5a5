import { useController } from 'react-hook-form';
import { WeekdayButtons } from '@/design/pickers/WeekdayButtons';

interface WeekdayPickerProps {
  /** The field holds a weekday; 0 is Sunday. */
  name: string;
  buttonSize?: number;
}

export function WeekdayPicker({ name, buttonSize = 40 }: WeekdayPickerProps) {
  const { field } = useController({ name });
  return (
    <WeekdayButtons
      type="radio"
      size={buttonSize}
      selectedColor="softBlack"
      isSelected={(weekday) => weekday === field.value}
      onPress={field.onChange}
    />
  );
}
