const PRESSED_BY_SPACE = ['checkbox', 'menuitem', 'option', 'radio', 'switch', 'tab'];
const DAYS = '[data-days]';
const CHOICES = `[role=radiogroup], ${DAYS}`;
const GROUPS = `${CHOICES}, [role=tablist], [role=menu]`;
const STEPS: Record<string, number> = { ArrowLeft: -1, ArrowUp: -1, ArrowRight: 1, ArrowDown: 1 };
const WEEK_STEPS: Record<string, number> = { ...STEPS, ArrowUp: -7, ArrowDown: 7 };
// What no key leads to gets the focus only to go on from there.
const STYLES = `
[tabindex="-1"]:focus { outline: none; }
[data-by-keys] :is(input, textarea):focus { outline: 2px solid Highlight !important; outline-offset: 2px; }
[data-keeps-focus] button:disabled, [data-keeps-focus] button:disabled * { pointer-events: none !important; }`;

/** What can be used of a group, without the groups inside it. */
const controlsOf = (group: Element, role: string): HTMLElement[] =>
  [...group.querySelectorAll<HTMLElement>(`[role=${role}]`)].filter(
    (control) =>
      control.closest(GROUPS) === group &&
      !control.matches(':disabled, [aria-disabled=true]') &&
      control.checkVisibility(),
  );

/** The control of the same group that an arrow leads to: around the ends, except from the last day to the first. */
function neighbourOf(control: HTMLElement, role: string, key: string): HTMLElement | undefined {
  const group = control.closest(GROUPS);
  if (!group || !STEPS[key]) return undefined;
  const controls = controlsOf(group, role);
  const place = controls.indexOf(control);
  if (group.matches(DAYS)) return controls[place + (WEEK_STEPS[key] ?? 0)];
  return controls.at((place + STEPS[key]) % controls.length);
}

function press(event: KeyboardEvent): void {
  const control = event.target as HTMLElement;
  const role = control.getAttribute?.('role') ?? '';
  const isOwn = PRESSED_BY_SPACE.includes(role) && !control.matches('button, input');
  if (event.defaultPrevented || event.altKey || event.metaKey) return;
  if (!isOwn && !(role === 'button' && control.closest(DAYS))) return;
  const next = neighbourOf(control, role, event.key);
  if (!next && !(isOwn && event.key === ' ')) return;
  // Else the page scrolls.
  event.preventDefault();
  if (next) {
    next.tabIndex = 0;
    next.focus();
  }
  if (!next || (role === 'radio' && !next.matches('[data-leads-away]'))) (next ?? control).click();
}

/** Tab stops once in each group of choices: where the focus is, else at what is chosen. */
function leaveOneStop(): void {
  for (const group of document.querySelectorAll(CHOICES)) {
    const controls = controlsOf(group, group.matches(DAYS) ? 'button' : 'radio');
    const stop =
      controls.find((control) => control === document.activeElement) ??
      controls.find((control) => control.matches('[aria-checked=true], [aria-pressed=true]')) ??
      controls[0];
    for (const control of controls) control.tabIndex = control === stop ? 0 : -1;
  }
}

/** Lets keys do here what they do with a browser's own controls, and shows which text field has the focus. */
export function helpKeyboard(): void {
  const style = document.createElement('style');
  style.textContent = STYLES;
  document.head.append(style);
  const root = document.documentElement;
  window.addEventListener(
    'keydown',
    ({ key }) => {
      if (key !== 'Tab') return;
      root.setAttribute('data-by-keys', '');
      leaveOneStop();
    },
    true,
  );
  window.addEventListener('pointerdown', () => root.removeAttribute('data-by-keys'), true);
  window.addEventListener('keydown', press);
}
