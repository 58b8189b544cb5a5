import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { StripesProps } from './Stripes.types';

/** One element, however many lines there are. */
export function Stripes({ distance, color }: StripesProps) {
  const backgroundImage = `repeating-linear-gradient(${color} 0 1px, transparent 1px ${distance}px)`;
  return (
    <View style={[StyleSheet.absoluteFill, { pointerEvents: 'none' }, { backgroundImage } as ViewStyle]} />
  );
}
