import type { BottomSheetBackgroundProps } from '@gorhom/bottom-sheet';
import { Box } from '../primitives/Box';

export function Background({ style, pointerEvents }: BottomSheetBackgroundProps) {
  return <Box flex={1} backgroundColor="white" pointerEvents={pointerEvents} style={style} />;
}
