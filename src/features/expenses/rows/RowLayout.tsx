import type { ReactNode } from 'react';
import { FontScale } from '@/core/config/constants';
import { Box } from '@/design/primitives/Box';
import type { ColorName } from '@/design/theme/styleInputs';
import { spacing } from '@/design/theme/tokens';
import { textScale } from '@/platform/texts/textScale';

export const ROW_HEIGHT = 50;
export const AMOUNT_FIELD_MIN_WIDTH = 120;

/** Amounts grow with the letters, the space around them doesn't. */
function growAmount(width: number): number {
  const around = 2 * spacing.m;
  return around + (width - around) * textScale(FontScale.Point5);
}

interface RowLayoutProps {
  left: ReactNode;
  right: ReactNode;
  rightMinWidth: number;
  borderColor?: ColorName;
  borderTopWidth?: number;
  borderBottomWidth?: number;
}

/** Two cells with lines around them. */
export const RowLayout = ({
  left,
  right,
  rightMinWidth,
  borderColor = 'whiteDarkest',
  borderTopWidth = 1,
  borderBottomWidth = 1,
}: RowLayoutProps) => (
  <Box
    flex={1}
    flexDirection="row"
    borderColor={borderColor}
    borderLeftWidth={1}
    borderRightWidth={1}
    borderTopWidth={borderTopWidth}
    borderBottomWidth={borderBottomWidth}
  >
    <Box variant="basicRow" flex={1} paddingHorizontal="m">
      {left}
    </Box>
    <Box
      variant="basicRow"
      minWidth={growAmount(rightMinWidth)}
      paddingHorizontal="m"
      borderLeftWidth={1}
      borderColor="whiteDarkest"
    >
      {right}
    </Box>
  </Box>
);
