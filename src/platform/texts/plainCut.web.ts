import type { TextStyle } from 'react-native';

/** A browser's texts know nothing of `ellipsizeMode`. */
export const plainCut = { textOverflow: 'clip' } as TextStyle;
