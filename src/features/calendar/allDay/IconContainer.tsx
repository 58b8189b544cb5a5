import type { ReactNode } from 'react';
import { Box } from '@/design/primitives/Box';

/** Keeps what follows an icon or emoji aligned from row to row. */
export const IconContainer = ({ children }: { children?: ReactNode }) => (
  <Box minWidth={16} alignItems="center" justifyContent="center">
    {children}
  </Box>
);
