import type { TextStyle } from 'react-native';

/** Phones enlarge texts by themselves. */
export const growText = (style: TextStyle, _limit: number): TextStyle => style;
