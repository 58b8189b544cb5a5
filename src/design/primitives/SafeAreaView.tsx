import type { ReactNode } from 'react';
import { SafeAreaView as PlatformSafeAreaView } from 'react-native-safe-area-context';
import { type ColorInput, hexColorFromThemeColor } from '../theme/colorMaths';

interface SafeAreaViewProps {
  children?: ReactNode;
  flex?: number;
  backgroundColor?: ColorInput;
}

export function SafeAreaView({ children, flex, backgroundColor }: SafeAreaViewProps) {
  return (
    <PlatformSafeAreaView style={{ flex, backgroundColor: hexColorFromThemeColor(backgroundColor) }}>
      {children}
    </PlatformSafeAreaView>
  );
}
