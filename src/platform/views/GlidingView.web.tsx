import { View, type ViewStyle } from 'react-native';
import { GLIDE_MILLISECONDS, type GlidingViewProps } from './GlidingView.types';

const glide = {
  transitionProperty: 'transform',
  transitionDuration: `${GLIDE_MILLISECONDS}ms`,
} as ViewStyle;

export function GlidingView({ isGliding, style, ...props }: GlidingViewProps) {
  return <View {...props} style={isGliding ? [style, glide] : style} />;
}
