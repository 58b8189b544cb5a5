import type { ReactNode } from 'react';
import { useWatch } from 'react-hook-form';
import { FORM_FIELD_ITEM_MIN_HEIGHT } from '@/core/config/constants';
import { SwitchField } from '@/design/forms/SwitchField';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { CountField } from './CountField';
import { EndingPicker } from './EndingPicker';
import { MonthlyOptionPicker } from './MonthlyOptionPicker';
import type { RepeatPickerValues, RepeatUnit } from './repeatValues';
import { WeekdayPicker } from './WeekdayPicker';

interface CalendarRepeaterProps {
  unit: RepeatUnit;
  start: Date;
  /** No end is earlier. */
  firstDay: Date;
}

/** What else there is to choose once it is known that something repeats by days, weeks, months or years. */
export function CalendarRepeater({ unit, start, firstDay }: CalendarRepeaterProps) {
  const ends = useWatch<RepeatPickerValues, 'ends'>({ name: 'ends' });
  return (
    <Box backgroundColor="whiteDarker" borderRadius="textInput" paddingHorizontal="s" marginBottom="xs">
      <SettingRow label="Repeats every">
        <Box variant="basicRow" columnGap="xs">
          <CountField name="interval" label="Repeats every" />
          <Text>{unit}</Text>
        </Box>
      </SettingRow>
      {unit === 'weeks' && <WeekdayPicker />}
      {unit === 'months' && <MonthlyOptionPicker start={start} />}
      <SettingRow label="Ends">
        <SwitchField name="ends" accessibilityLabel="Ends" />
      </SettingRow>
      {ends && <EndingPicker start={start} firstDay={firstDay} />}
    </Box>
  );
}

const SettingRow = ({ label, children }: { label: string; children: ReactNode }) => (
  <Box variant="basicRow" justifyContent="space-between" minHeight={FORM_FIELD_ITEM_MIN_HEIGHT}>
    <Text>{label}</Text>
    {children}
  </Box>
);
