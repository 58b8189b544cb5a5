import { TimeWheel } from '@/platform/views/TimeWheel';
import type { TimeWheelProps } from '@/platform/views/TimeWheel.types';
import { palette } from '../theme/palette';
import { getFontFamilyFromWeight } from '../theme/variants';

/** The device's own way to choose a time, in the letters of the app. */
export const TimePicker = (props: Omit<TimeWheelProps, 'color' | 'fontFamily'>) => (
  <TimeWheel color={palette.text} fontFamily={getFontFamilyFromWeight('medium')} {...props} />
);
