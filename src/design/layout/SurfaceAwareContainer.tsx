import { Box, type BoxProps } from '../primitives/Box';
import { spacing } from '../theme/tokens';
import { useSurfaceAwareGutters } from './useSurfaceAwareGutters';

export const TABLET_MAX_WIDTH = 640;

/** Keeps lines readable on tablets: for a box, or for the content of a list that scrolls. */
export const column = {
  width: '100%',
  maxWidth: TABLET_MAX_WIDTH + spacing.xxl,
  alignSelf: 'center',
} as const;

export interface SurfaceAwareContainerProps extends BoxProps {
  /** Keeps lines readable on tablets; the caller centres the container. */
  useTabletMaxWidth?: boolean | undefined;
}

export function SurfaceAwareContainer({ useTabletMaxWidth = false, ...props }: SurfaceAwareContainerProps) {
  const gutter = useSurfaceAwareGutters();
  const maxWidth = useTabletMaxWidth ? column.maxWidth : undefined;
  return <Box paddingHorizontal={gutter} width="100%" maxWidth={maxWidth} {...props} />;
}
