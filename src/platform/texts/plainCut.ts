import type { TextStyle } from 'react-native';

/** Together with `ellipsizeMode="clip"`: a long line ends without three dots. */
export const plainCut: TextStyle = {};
