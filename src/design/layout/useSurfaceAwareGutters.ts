import { useSurface } from './useSurface';

/** The space at both sides of a screen, so that content lines up with the header. */
export function useSurfaceAwareGutters(compact = false) {
  const { Surface } = useSurface();
  const tablet = compact ? 'm' : 'xxl';
  return Surface.select({ phone: 'm', tabletPortrait: tablet, tabletLandscape: tablet } as const);
}
