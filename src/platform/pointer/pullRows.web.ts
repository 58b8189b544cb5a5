const SLACK = 6;
const TYPED = 'input, textarea, [contenteditable]';

/** Pages that snap into place have buttons of their own. */
function goesOn(element: Element): boolean {
  if (element.scrollWidth <= element.clientWidth) return false;
  const { overflowX, scrollSnapType } = getComputedStyle(element);
  return /auto|scroll/.test(overflowX) && scrollSnapType === 'none';
}

function rowAt(target: Element): Element | null {
  let element: Element | null = target.closest(TYPED) ? null : target;
  while (element && !goesOn(element)) element = element.parentElement;
  return element;
}

/** What goes on beyond the edge follows a plain mouse as it follows a finger. */
export function pullRows(): void {
  let row: Element | null = null;
  let origin = 0;
  let isPulled = false;
  const begin = ({ pointerType, button, target, clientX }: PointerEvent) => {
    row = pointerType === 'mouse' && button === 0 ? rowAt(target as Element) : null;
    origin = clientX + (row?.scrollLeft ?? 0);
    isPulled = false;
  };
  const pull = (event: PointerEvent) => {
    if (event.buttons === 0) row = null;
    if (!row) return;
    const left = origin - event.clientX;
    isPulled ||= Math.abs(left - row.scrollLeft) > SLACK;
    if (!isPulled) return;
    row.scrollLeft = left;
    event.stopPropagation();
  };
  const keepText = (event: Event) => row && event.preventDefault();
  const keepPress = (event: Event) => {
    if (!isPulled) return;
    isPulled = false;
    event.preventDefault();
    event.stopPropagation();
  };
  window.addEventListener('pointerdown', begin, true);
  window.addEventListener('pointermove', pull, true);
  window.addEventListener('selectstart', keepText, true);
  window.addEventListener('click', keepPress, true);
}
