import { Modal } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import type { ModalLayerProps } from './ModalLayer.types';

/** A transparent window above everything else, which alone takes touches and keys. */
export function ModalLayer({ label, onBack, children }: ModalLayerProps) {
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      accessibilityLabel={label}
      onRequestClose={onBack}
    >
      {/* Gestures of the app's own window don't reach into this one. */}
      <GestureHandlerRootView>{children}</GestureHandlerRootView>
    </Modal>
  );
}
