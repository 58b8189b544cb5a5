import { useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Box, type BoxProps } from '../primitives/Box';
import { useBottomEdge } from './bottomEdge';

/** Holds the buttons that stay at the foot of a screen: notices stand above them. */
export function ScreenFooter(props: BoxProps) {
  const [height, setHeight] = useState(0);
  useBottomEdge(height - useSafeAreaInsets().bottom);
  return <Box {...props} onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)} />;
}
