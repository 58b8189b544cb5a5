import { Modal } from 'react-native';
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
      {children}
    </Modal>
  );
}
