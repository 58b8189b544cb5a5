import { StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import type { ModalLayerProps } from './ModalLayer.types';
import { StrayTapGuard } from './StrayTapGuard';

/** A system modal opened from the root can't rise above the navigator's modal screens; this layer can. */
export function ModalLayer({ label, children }: ModalLayerProps) {
  return (
    <FullWindowOverlay>
      <View accessibilityLabel={label} accessibilityViewIsModal style={StyleSheet.absoluteFill}>
        {children}
        <StrayTapGuard />
      </View>
    </FullWindowOverlay>
  );
}
