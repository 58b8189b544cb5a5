import type { ViewStyle } from 'react-native';

/** For what scrolls and keeps its offset when something above grows. */
export const steadyOffset: ViewStyle = {};
