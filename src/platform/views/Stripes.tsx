import { StyleSheet, View } from 'react-native';
import type { StripesProps } from './Stripes.types';

/** Horizontal lines behind what follows. Presses go through them. */
export const Stripes = ({ count, distance, color }: StripesProps) => (
  <View style={[StyleSheet.absoluteFill, { pointerEvents: 'none' }]}>
    {Array.from({ length: count }, (_, index) => index * distance).map((top) => (
      <View key={top} style={[styles.line, { top, backgroundColor: color }]} />
    ))}
  </View>
);

const styles = StyleSheet.create({ line: { position: 'absolute', width: '100%', height: 1 } });
