import { format, max } from 'date-fns';
import { useState } from 'react';
import { useFormContext, useWatch } from 'react-hook-form';
import { dateDisplayFormat } from '@/core/dates/dateDisplayFormat';
import { Button } from '@/design/buttons/Button';
import { TextButton } from '@/design/buttons/TextButton';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { Calendar } from '@/features/calendar/monthPicker/Calendar';
import { ToggleSwitch } from '../fields/ToggleSwitch';
import { CountField } from './CountField';
import { firstLastDay, type RepeatPickerValues } from './repeatValues';

const TYPES = [
  { label: 'On', value: 'on' },
  { label: 'After', value: 'after' },
] as const;

interface EndingPickerProps {
  start: Date;
  /** What repeats already may end before the day that is shown, but not before its first one. */
  firstDay: Date;
}

/** The last day of what repeats, or how many times it does. */
export function EndingPicker({ start, firstDay }: EndingPickerProps) {
  const { setValue } = useFormContext<RepeatPickerValues>();
  const [type, value] = useWatch<RepeatPickerValues, ['endingOnType', 'endingOnValue']>({
    name: ['endingOnType', 'endingOnValue'],
  });
  const [isCalendarOpen, setIsCalendarOpen] = useState(false);
  const lastDay = value instanceof Date ? value : firstLastDay(start);

  const flip = () => {
    const next = type === 'on' ? 'after' : 'on';
    setValue('endingOnType', next, { shouldDirty: true });
    setValue('endingOnValue', next === 'on' ? firstLastDay(start) : '1', { shouldDirty: true });
    setIsCalendarOpen(false);
  };
  return (
    <Box paddingBottom="s" rowGap="s">
      <Box variant="basicRow" justifyContent="space-between">
        <ToggleSwitch items={TYPES} selected={type} onChange={flip} />
        {type === 'on' ? (
          <Button
            variant="formFieldButton"
            accessibilityLabel="Last day"
            aria-expanded={isCalendarOpen}
            backgroundColor={isCalendarOpen ? 'whiteDarkest' : 'white'}
            onPress={() => setIsCalendarOpen(!isCalendarOpen)}
          >
            <Text>{format(lastDay, dateDisplayFormat.abbreviatedMonthDayYear)}</Text>
          </Button>
        ) : (
          <Box variant="basicRow" columnGap="xs">
            <CountField name="endingOnValue" label="Occurrences" maxWidth={60} />
            <Text>Occurrences</Text>
          </Box>
        )}
      </Box>
      {isCalendarOpen && (
        <>
          <Calendar
            selectedDate={lastDay}
            showDaysOfWeek={false}
            showResetCalendarButton
            setSelectedDate={(day) => setValue('endingOnValue', max([day, firstDay]), { shouldDirty: true })}
          />
          <Box alignItems="flex-end">
            <TextButton label="OK" color="blue" onPress={() => setIsCalendarOpen(false)} />
          </Box>
        </>
      )}
    </Box>
  );
}
