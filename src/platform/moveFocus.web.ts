import type { ComponentRef } from 'react';
import type { View } from 'react-native';

/** Keys and screen readers go on from this view, until the function it gives brings the focus back. */
export function moveFocus(view: ComponentRef<typeof View>): () => void {
  const element = view as unknown as HTMLElement;
  const opener = document.activeElement;
  element.focus({ preventScroll: true });
  return () => {
    const { activeElement } = document;
    const elsewhere = activeElement && activeElement !== document.body && !element.contains(activeElement);
    if (!elsewhere && opener instanceof HTMLElement) opener.focus({ preventScroll: true });
  };
}
