import { format } from 'date-fns';
import { useController, useWatch } from 'react-hook-form';
import { dateDisplayFormat } from '@/core/dates/dateDisplayFormat';
import { localDay } from '@/core/dates/floatingTime';
import { weekdayOfMonth } from '@/core/dates/moveRule';
import { TouchableRow } from '@/design/buttons/TouchableRow';
import { Icon } from '@/design/icons/Icon';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import type { RepeatPickerValues } from './repeatValues';

const ORDINALS = ['first', 'second', 'third', 'fourth'];

function weekdayText(start: Date, place = ''): string {
  const week = Number.parseInt(place, 10) || Number.parseInt(weekdayOfMonth(localDay(start)), 10);
  const ordinal = ORDINALS[week - 1] ?? 'last';
  return `On the ${ordinal} ${format(start, dateDisplayFormat.fullDayName)}`;
}

/** Whether a monthly rule goes by the start's day of the month or by its weekday. */
export function MonthlyOptionPicker({ start }: { start: Date }) {
  const { field } = useController<RepeatPickerValues, 'bymonthday'>({ name: 'bymonthday' });
  const place = useWatch<RepeatPickerValues, 'placeInMonth'>({ name: 'placeInMonth' });
  return (
    <Box role="radiogroup">
      <MonthlyOptionItem
        label={`Monthly on the ${format(start, dateDisplayFormat.formattedDayOfTheMonth)}`}
        selected={field.value === 'day'}
        onPress={() => field.onChange('day')}
      />
      <MonthlyOptionItem
        label={weekdayText(start, place)}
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
