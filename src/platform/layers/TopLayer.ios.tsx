import { FullWindowOverlay } from 'react-native-screens';
import type { TopLayerProps } from './TopLayer.types';

/** Modal screens lie above the root. A layer is above those that were there when it became visible. */
export const TopLayer = ({ visible = true, isModal = false, children }: TopLayerProps) =>
  visible ? (
    <FullWindowOverlay unstable_accessibilityContainerViewIsModal={isModal}>{children}</FullWindowOverlay>
  ) : null;
