const openers = new Map<string, HTMLElement>();
let shown = '';
let pressed: HTMLElement | null = null;

window.addEventListener(
  'click',
  ({ target }) => {
    pressed = (target as Element).closest<HTMLElement>('button, a, [role=radio], [tabindex="0"]');
  },
  true,
);

/** Told which screen is shown. Back on one, keys go on from the button that led away from it. */
export function returnFocus(screen = ''): void {
  if (screen === shown) return;
  for (const [key, opener] of openers) if (!opener.isConnected) openers.delete(key);
  if (pressed) openers.set(shown, pressed);
  pressed = null;
  shown = screen;
  const opener = openers.get(screen);
  requestAnimationFrame(() => {
    if (document.activeElement === document.body) opener?.focus({ preventScroll: true });
  });
}
