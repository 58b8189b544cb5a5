import { format, set } from 'date-fns';
import type { ChangeEvent, CSSProperties } from 'react';
import type { TimeWheelProps } from './TimeWheel.types';

const style: CSSProperties = { padding: 8, border: 0, background: 'none', fontSize: 24 };

export function TimeWheel({ value, minuteStep, color, fontFamily, onChange }: TimeWheelProps) {
  const change = ({ target }: ChangeEvent<HTMLInputElement>) => {
    const [hours, minutes] = target.value.split(':').map(Number);
    // Half a time, while somebody types it, is none.
    if (hours !== undefined && minutes !== undefined) onChange(set(value, { hours, minutes }));
  };
  return (
    <input
      type="time"
      aria-label="Time"
      style={{ ...style, fontFamily, color }}
      step={minuteStep * 60}
      value={format(value, 'HH:mm')}
      onChange={change}
    />
  );
}
