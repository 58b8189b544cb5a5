import type { ReactNode } from 'react';
import { Box } from '@/design/primitives/Box';
import type { ColorName } from '@/design/theme/styleInputs';

export const ROW_HEIGHT = 50;
export const AMOUNT_FIELD_MIN_WIDTH = 120;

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
      minWidth={rightMinWidth}
      paddingHorizontal="m"
      borderLeftWidth={1}
      borderColor="whiteDarkest"
    >
      {right}
    </Box>
  </Box>
);
