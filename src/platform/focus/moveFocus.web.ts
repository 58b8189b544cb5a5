import type { ComponentRef } from 'react';
import type { View } from 'react-native';

const STOPS = 'button, a, input, textarea, select, [tabindex="0"]';

/** Past the last stop inside comes the first one again, not what lies behind. */
function goAround(event: KeyboardEvent): void {
  if (event.key !== 'Tab') return;
  const inside = event.currentTarget as HTMLElement;
  const stops = [...inside.querySelectorAll<HTMLElement>(STOPS)].filter(
    (stop) => stop.tabIndex >= 0 && !stop.matches(':disabled, [inert] *') && stop.checkVisibility(),
  );
  if (event.shiftKey) stops.reverse();
  const current = document.activeElement;
  if (current !== stops.at(-1) && !(event.shiftKey && current === inside)) return;
  event.preventDefault();
  stops[0]?.focus();
}

/** Keys and screen readers go on inside this view, until the function it gives brings the focus back. */
export function moveFocus(view: ComponentRef<typeof View>): () => void {
  const element = view as unknown as HTMLElement;
  const opener = document.activeElement;
  element.focus({ preventScroll: true });
  element.addEventListener('keydown', goAround);
  return () => {
    element.removeEventListener('keydown', goAround);
    const { activeElement } = document;
    const elsewhere = activeElement && activeElement !== document.body && !element.contains(activeElement);
    if (!elsewhere && opener instanceof HTMLElement) opener.focus({ preventScroll: true });
  };
}
