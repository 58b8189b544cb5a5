import type { HostInstance } from 'react-native';

/** While something is held, the page neither scrolls with the finger nor presses what the finger leaves. */
export function keepHeldPointer(view: HostInstance, isHolding: () => boolean): () => void {
  const node = view as unknown as HTMLElement;
  let isLeft = false;
  const stop = (event: Event) => {
    event.preventDefault();
    event.stopPropagation();
  };
  const listeners = {
    touchmove: (event: Event) => isHolding() && event.cancelable && event.preventDefault(),
    contextmenu: (event: Event) => isHolding() && event.preventDefault(),
    pointerdown: () => {
      isLeft = false;
    },
    pointerup: (event: PointerEvent) => {
      // Gestures capture the pointer: the click would go to where it went down.
      const under = document.elementFromPoint(event.clientX, event.clientY);
      isLeft = isHolding() || !(event.target as Element).contains(under);
    },
    click: (event: Event) => {
      if (isLeft) stop(event);
      isLeft = false;
    },
  };
  const options = { capture: true, passive: false };
  const entries = Object.entries(listeners) as [string, EventListener][];
  for (const [name, listener] of entries) node.addEventListener(name, listener, options);
  return () => {
    for (const [name, listener] of entries) node.removeEventListener(name, listener, options);
  };
}
