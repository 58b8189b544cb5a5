import type { ViewStyle } from 'react-native';

/** What is only hidden a browser scrolls to, as when it searches the page, and nobody gets back. */
export const clip = { overflow: 'clip' } as unknown as ViewStyle;
