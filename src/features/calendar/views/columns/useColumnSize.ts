import { useSurfaceAwareGutters } from '@/design/layout/useSurfaceAwareGutters';
import { useWindowDimensions } from '@/design/layout/useWindowDimensions';
import { spacing } from '@/design/theme/tokens';

const MIN_COLUMN_WIDTH = 160;

/** How wide each of some columns is beside what is reserved; without it, between the gutters. */
export function useColumnSize(count: number, gap: number, reserved?: number): number {
  const gutters = 2 * spacing[useSurfaceAwareGutters()];
  const room = useWindowDimensions().width - (reserved ?? gutters) - gap * (count - 1);
  return Math.max(room / count, MIN_COLUMN_WIDTH);
}
