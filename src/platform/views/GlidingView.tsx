import Animated from 'react-native-reanimated';
import { GLIDE_MILLISECONDS, type GlidingViewProps } from './GlidingView.types';

const glide = { transitionProperty: 'transform', transitionDuration: GLIDE_MILLISECONDS } as const;

export function GlidingView({ isGliding, style, ...props }: GlidingViewProps) {
  return <Animated.View {...props} style={isGliding ? [style, glide] : style} />;
}
