import { useNavigation } from '@react-navigation/native';
import { Keyboard } from 'react-native';
import { RRule } from 'rrule';
import { usePickerResult } from '@/design/pickers/usePickerResult';
import { FormRow } from './FormRow';

interface OccurrenceFieldProps {
  /** Without a rule it happens once. */
  rrule: string | undefined;
  /** Without a day nothing can repeat. */
  start: Date | undefined;
  /** Of what repeats already: it goes on repeating, and can't end before. */
  firstDay: Date | undefined;
  /** Which of its days was opened, unless that is the start. */
  openedDay?: Date | undefined;
  onChange: (rrule: string | undefined) => void;
}

function textOf(rrule: string): string {
  const text = RRule.fromString(rrule).toText();
  return text.charAt(0).toUpperCase() + text.slice(1);
}

export function OccurrenceField({ rrule, start, firstDay, openedDay, onChange }: OccurrenceFieldProps) {
  const { navigate } = useNavigation();
  const claimResult = usePickerResult('selectOccurrence', ({ rruleString }) => onChange(rruleString));
  const choose = () => {
    if (!start) return;
    Keyboard.dismiss();
    claimResult();
    navigate('OccurrencePicker', {
      rruleString: rrule,
      occurringOn: start.toISOString(),
      firstDay: firstDay?.toISOString(),
      openedDay: openedDay?.toISOString(),
    });
  };
  return (
    <FormRow
      icon="Sync2"
      variant="metadata-m"
      color={start ? undefined : 'grey'}
      text={start ? (rrule ? textOf(rrule) : 'Does not repeat') : 'Add a date to enable repeating options'}
      disabled={!start}
      onPress={choose}
    />
  );
}
