const PRESSABLE = 'a, button, input, textarea, select, [tabindex]';

/**
 * New screens and dialogs are there at once, and closed ones gone: without this, the second click of a double click
 * would press whatever has come to lie under the pointer.
 */
export function ignoreStrayClicks(): void {
  let meant: Element | null = null;
  const check = (event: MouseEvent) => {
    const pressed = (event.target as Element).closest(PRESSABLE);
    if (event.detail === 1) meant = pressed;
    if (event.detail < 2 || pressed === meant) return;
    event.stopPropagation();
    event.preventDefault();
  };
  window.addEventListener('click', check, true);
}
