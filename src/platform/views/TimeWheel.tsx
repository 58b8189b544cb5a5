import DateTimePicker from '@react-native-community/datetimepicker';
import type { TimeWheelProps } from './TimeWheel.types';

export const TimeWheel = ({ value, minuteStep, color, onChange }: TimeWheelProps) => (
  <DateTimePicker
    mode="time"
    display="spinner"
    textColor={color}
    minuteInterval={minuteStep}
    value={value}
    onValueChange={(_, date) => onChange(date)}
  />
);
