import { Box } from '@/design/primitives/Box';
import { Shape } from '@/design/primitives/Shape';

const THICKNESS = 1.5;
const DOT_SIZE = 6;

/** The present. */
export const TimeDivider = () => (
  <Box height={THICKNESS} backgroundColor="ctaPrimaryButton" aria-hidden>
    <Shape
      variant="circle"
      size={DOT_SIZE}
      backgroundColor="ctaPrimaryButton"
      position="absolute"
      top={(THICKNESS - DOT_SIZE) / 2}
    />
  </Box>
);
