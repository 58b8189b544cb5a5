import type { BlurEvent } from 'react-native';

/**
 * Inputs of a view: pressing its buttons doesn't take the focus from the text field that is typed into. A browser tells
 * nobody that a disabled one was pressed: a style of the keyboard's helper lets the view behind it take that press.
 */
export const keepFieldFocus = {
  dataSet: { keepsFocus: true },
  onMouseDown(event: MouseEvent) {
    if (!(event.target instanceof HTMLInputElement)) event.preventDefault();
  },
};

/** A layer over the app gives the focus back when it closes. */
const isCovered = (field: Node) => {
  const [layer] = [...document.querySelectorAll('dialog[open]')].slice(-1);
  return layer !== undefined && !layer.contains(field);
};

/** A field also hears that the window has lost the focus, and gets it back with the window. */
export const isFieldLeft = ({ target }: BlurEvent): boolean =>
  (target as unknown) !== document.activeElement && !isCovered(target as unknown as Node);
