import type { ReactNode } from 'react';
import { Box } from '../primitives/Box';
import { getSizeProps, type SizeInputs } from './getSizeProps';

interface IconFrameProps extends SizeInputs {
  children: ReactNode;
}

/** Gives glyphs of different shapes one common box. */
export function IconFrame({ children, ...sides }: IconFrameProps) {
  return (
    <Box alignItems="center" justifyContent="center" {...getSizeProps(sides)}>
      {children}
    </Box>
  );
}
