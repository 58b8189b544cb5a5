import type { LayoutRectangle } from 'react-native';

/** A popover opens over its button, and to the left where the window leaves no room to the right. */
export function getAlignmentProps(popoverWidth: number, windowWidth: number, button: LayoutRectangle) {
  const fits = button.x + popoverWidth <= windowWidth;
  const left = fits ? button.x : Math.max(0, button.x + button.width - popoverWidth);
  return { position: 'absolute', top: button.y, left } as const;
}
