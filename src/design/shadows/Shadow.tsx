import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

export type ShadowOffset = readonly [x: number, y: number];

export interface ShadowProps {
  startColor: string;
  /** Width of the band in which the colour fades away. */
  distance?: number | undefined;
  offset?: ShadowOffset | undefined;
  /** Makes the content as wide as its parent allows. */
  stretch?: boolean | undefined;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A soft band around its content that follows the corner radius. */
export function Shadow({ startColor, distance = 10, offset, stretch, style, children }: ShadowProps) {
  const [x, y] = offset ?? [0, 0];
  const boxShadow = `${x}px ${y}px ${distance}px ${startColor}`;
  return <View style={[stretch && styles.stretched, { boxShadow }, style]}>{children}</View>;
}

const styles = StyleSheet.create({ stretched: { alignSelf: 'stretch' } });
