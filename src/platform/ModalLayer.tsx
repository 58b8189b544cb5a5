import { Modal } from 'react-native';
import type { ModalLayerProps } from './ModalLayer.types';

/** A transparent window above everything else, which alone takes touches and keys. */
export function ModalLayer({ label, onEscape, children }: ModalLayerProps) {
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      accessibilityLabel={label}
      onRequestClose={onEscape}
    >
      {children}
    </Modal>
  );
}
