import { format } from 'date-fns';
import { useController } from 'react-hook-form';
import { dateDisplayFormat } from '@/core/dates/dateDisplayFormat';
import { getWeekOfMonth } from '@/core/dates/repeatTexts';
import { TouchableRow } from '@/design/buttons/TouchableRow';
import { Icon } from '@/design/icons/Icon';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { isLastOfItsWeekday } from './followStart';
import type { RepeatPickerValues } from './repeatValues';

const ORDINALS = ['first', 'second', 'third', 'fourth'];

const weekdayText = (start: Date): string => {
  const ordinal = isLastOfItsWeekday(start) ? 'last' : ORDINALS[getWeekOfMonth(start) - 1];
  return `On the ${ordinal} ${format(start, dateDisplayFormat.fullDayName)}`;
};

/** Whether a monthly rule goes by the start's day of the month or by its weekday. */
export function MonthlyOptionPicker({ start }: { start: Date }) {
  const { field } = useController<RepeatPickerValues, 'bymonthday'>({ name: 'bymonthday' });
  return (
    <Box role="radiogroup">
      <MonthlyOptionItem
        label={`Monthly on the ${format(start, dateDisplayFormat.formattedDayOfTheMonth)}`}
        selected={field.value === 'day'}
        onPress={() => field.onChange('day')}
      />
      <MonthlyOptionItem
        label={weekdayText(start)}
        selected={field.value === 'weekday'}
        onPress={() => field.onChange('weekday')}
      />
    </Box>
  );
}

interface MonthlyOptionItemProps {
  label: string;
  selected: boolean;
  onPress: () => void;
}

const MonthlyOptionItem = ({ label, selected, onPress }: MonthlyOptionItemProps) => (
  <TouchableRow
    accessibilityRole="radio"
    aria-checked={selected}
    alignItems="stretch"
    paddingVertical="s"
    onPress={onPress}
  >
    <Text>{label}</Text>
    {selected && <Icon name="Check" size={16} color="success" />}
  </TouchableRow>
);
