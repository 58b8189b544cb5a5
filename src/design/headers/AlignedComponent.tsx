import type { ReactNode } from 'react';
import { Box } from '../primitives/Box';

export type HeaderVariant = 'centeredTitle' | 'modalCenteredTitle' | 'customModal';

interface AlignedComponentProps {
  variant?: HeaderVariant | undefined;
  position: 'left' | 'title' | 'right';
  titleWidthRatio?: number | undefined;
  children?: ReactNode;
}

const ALIGNMENT = { left: 'flex-start', title: 'center', right: 'flex-end' } as const;

export function AlignedComponent({
  variant,
  position,
  titleWidthRatio = 1,
  children,
}: AlignedComponentProps) {
  if (variant !== 'centeredTitle' && variant !== 'modalCenteredTitle') return children;
  return (
    <Box
      flex={position === 'title' ? titleWidthRatio : 1}
      justifyContent="center"
      alignItems={ALIGNMENT[position]}
    >
      {children}
    </Box>
  );
}
