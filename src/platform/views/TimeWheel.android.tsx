import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { Pressable, Text } from 'react-native';
import type { TimeWheelProps } from './TimeWheel.types';

/** The system's wheel is a dialog here; the button opens it. */
export function TimeWheel({ value, minuteStep, color, fontFamily, onChange }: TimeWheelProps) {
  const open = () =>
    DateTimePickerAndroid.open({
      mode: 'time',
      display: 'spinner',
      minuteInterval: minuteStep,
      value,
      onValueChange: (_, date) => onChange(date),
    });
  const time = value.toLocaleTimeString(undefined, { hour: 'numeric', minute: '2-digit' });
  return (
    <Pressable accessibilityRole="button" hitSlop={8} onPress={open}>
      <Text style={{ fontSize: 24, fontFamily, color }}>{time}</Text>
    </Pressable>
  );
}
