import type { HostInstance } from 'react-native';

/** Whether a list inside the view goes on in the direction of the finger. */
function goesOn(view: Element, target: Element, way: number): boolean {
  for (let element: Element | null = target; element && element !== view; element = element.parentElement) {
    const { scrollTop, scrollHeight, clientHeight } = element;
    const rest = way > 0 ? scrollTop : scrollHeight - clientHeight - scrollTop;
    if (rest > 1 && /auto|scroll/.test(getComputedStyle(element).overflowY)) return true;
  }
  return false;
}

/** While something is held, the page neither scrolls with the finger nor presses what the finger leaves. */
export function keepHeldPointer(view: HostInstance, isHolding: () => boolean, listsGoOn = false): () => void {
  const node = view as unknown as HTMLElement;
  let isLeft = false;
  let start = 0;
  const stop = (event: Event) => {
    event.preventDefault();
    event.stopPropagation();
  };
  const listeners = {
    touchmove: (event: TouchEvent) => {
      const way = (event.touches[0]?.clientY ?? start) - start;
      if (listsGoOn && goesOn(node, event.target as Element, way)) return;
      if (isHolding() && event.cancelable) event.preventDefault();
    },
    contextmenu: (event: Event) => isHolding() && event.preventDefault(),
    pointerdown: ({ clientY }: PointerEvent) => {
      isLeft = false;
      start = clientY;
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
