import type { ViewStyle } from 'react-native';

/** A browser would scroll on by as much. */
export const steadyOffset = { overflowAnchor: 'none' } as ViewStyle;
