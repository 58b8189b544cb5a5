const PRESSABLE = 'a, button, input, textarea, select, [tabindex]';

/** In which somebody taps once more who hasn't seen yet that it is done. */
const HURRY_MS = 500;
/** A hurried hand comes down beside its first tap. */
const HURRY_POINTS = 24;

let last = { clientX: 0, clientY: 0 };
let closed = { ...last, until: 0 };

/** For a form that closes by itself once it is saved: a second tap on "Save" is none on what lay beneath it. */
export function ignoreNextTapHere(): void {
  const { clientX, clientY } = last;
  closed = { clientX, clientY, until: performance.now() + HURRY_MS };
}

const isLate = ({ clientX, clientY }: MouseEvent) =>
  performance.now() < closed.until &&
  Math.hypot(clientX - closed.clientX, clientY - closed.clientY) < HURRY_POINTS;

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
    if (event.detail === 0) return;
    if (pressed === meant && !isLate(event)) {
      last = event;
      // Whoever has gone on means what they tap.
      closed.until = 0;
      return;
    }
    event.stopPropagation();
    event.preventDefault();
  };
  window.addEventListener('pointerdown', begin, true);
  window.addEventListener('click', check, true);
}
