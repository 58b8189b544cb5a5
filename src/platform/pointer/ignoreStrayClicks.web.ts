const PRESSABLE = 'a, button, input, textarea, select, [tabindex]';

const pressableAt = ({ target }: Event) => (target as Element).closest(PRESSABLE);

/**
 * New screens and dialogs are there at once, and closed ones gone. A click counts only where the pointer went down: a
 * long press may have opened a dialog under the finger. And the second click of a double click counts only where the
 * first one did.
 */
export function ignoreStrayClicks(): void {
  let began: Element | null = null;
  let meant: Element | null = null;
  const begin = (event: PointerEvent) => {
    began = pressableAt(event);
  };
  const check = (event: MouseEvent) => {
    const pressed = pressableAt(event);
    if (event.detail === 1) meant = began;
    // Keys click too.
    if (event.detail === 0 || pressed === meant) return;
    event.stopPropagation();
    event.preventDefault();
  };
  window.addEventListener('pointerdown', begin, true);
  window.addEventListener('click', check, true);
}
