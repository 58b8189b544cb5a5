import type { ViewStyle } from 'react-native';

/** Hides what lies outside. */
export const clip: ViewStyle = { overflow: 'hidden' };
