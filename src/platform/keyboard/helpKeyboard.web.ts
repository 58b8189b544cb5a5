const PRESSED_BY_SPACE = ['checkbox', 'menuitem', 'option', 'radio', 'switch', 'tab'];
const GROUPS = '[role=radiogroup], [role=tablist], [role=menu]';
const STEPS: Record<string, number> = { ArrowLeft: -1, ArrowUp: -1, ArrowRight: 1, ArrowDown: 1 };
// What no key leads to gets the focus only to go on from there.
const RING = `
[tabindex="-1"]:focus { outline: none; }
[data-by-keys] :is(input, textarea):focus { outline: 2px solid Highlight !important; outline-offset: 2px; }`;

/** The control of the same group that an arrow leads to, around the ends. */
function neighbourOf(control: HTMLElement, role: string, step: number): HTMLElement | undefined {
  const group = control.closest(GROUPS)?.querySelectorAll<HTMLElement>(`[role=${role}]`) ?? [];
  const controls = [...group].filter((other) => other.tabIndex >= 0 && other.checkVisibility());
  const next = controls.indexOf(control) + step;
  return controls.at(next % controls.length);
}

function press(event: KeyboardEvent): void {
  const control = event.target as HTMLElement;
  const role = control.getAttribute?.('role') ?? '';
  if (event.defaultPrevented || !PRESSED_BY_SPACE.includes(role) || control.matches('button, input')) return;
  const step = STEPS[event.key];
  const next = step && neighbourOf(control, role, step);
  if (event.key !== ' ' && !next) return;
  // Else the page scrolls.
  event.preventDefault();
  if (next) next.focus();
  if (!next || role === 'radio') (next || control).click();
}

/** Lets keys do here what they do with a browser's own controls, and shows which text field has the focus. */
export function helpKeyboard(): void {
  const style = document.createElement('style');
  style.textContent = RING;
  document.head.append(style);
  const root = document.documentElement;
  window.addEventListener(
    'keydown',
    ({ key }) => key === 'Tab' && root.setAttribute('data-by-keys', ''),
    true,
  );
  window.addEventListener('pointerdown', () => root.removeAttribute('data-by-keys'), true);
  window.addEventListener('keydown', press);
}
