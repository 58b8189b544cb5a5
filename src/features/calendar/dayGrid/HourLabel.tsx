import type { ReactNode } from 'react';
import { FontScale } from '@/core/config/constants';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';

interface HourLabelProps {
  /** Beside a grid, or above one whose hours run from left to right. */
  variant?: 'vertical' | 'horizontal';
  hour: number;
  /** Takes the place of the hour. */
  label?: string;
  weather?: ReactNode;
}

const nameHour = (hour: number) => `${hour % 12 || 12}${hour < 12 ? 'am' : 'pm'}`;

export function HourLabel({ variant = 'vertical', hour, label, weather }: HourLabelProps) {
  const isTopOfColumn = variant === 'vertical' && hour === 0;
  const text = (
    <Text
      variant="microtext"
      textAlign="center"
      color="greyDarkest"
      // The column is as narrow for large letters.
      maxFontSizeMultiplier={FontScale.Point3}
    >
      {label ?? (isTopOfColumn ? '' : nameHour(hour))}
    </Text>
  );
  if (variant === 'horizontal') return text;
  return (
    <Box alignItems="center" bottom={1} marginTop="negative-xs" marginBottom="xs">
      {text}
      {!isTopOfColumn && weather}
    </Box>
  );
}
