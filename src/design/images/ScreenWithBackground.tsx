import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { GRADIENT_BACKGROUND, PURPLE_GRADIENT_BACKGROUND } from './assetImages';
import { ImageBackground } from './ImageBackground';

interface ScreenWithBackgroundProps {
  variant?: 'purple' | undefined;
  /** A modal needs no room for the status bar. */
  modal?: boolean | undefined;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

export function ScreenWithBackground({ variant, modal = false, style, children }: ScreenWithBackgroundProps) {
  const { top } = useSafeAreaInsets();
  return (
    <ImageBackground
      source={variant === 'purple' ? PURPLE_GRADIENT_BACKGROUND : GRADIENT_BACKGROUND}
      contentFit="cover"
      style={[{ paddingTop: modal ? 0 : top }, style]}
    >
      {children}
    </ImageBackground>
  );
}
