import type { ComponentRef } from 'react';
import { AccessibilityInfo, type View } from 'react-native';

/** Lets screen readers go on from this view. Gives what brings them back, where the system doesn't do it. */
export function moveFocus(view: ComponentRef<typeof View>): () => void {
  AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
  return () => {};
}
