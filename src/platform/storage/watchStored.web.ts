/** Hears under which key another tab has stored or deleted something; '' when it has deleted everything. */
export function watchStored(onChange: (key: string) => void): void {
  window.addEventListener('storage', ({ key }) => onChange(key ?? ''));
}

/** Reads the page anew, with what is stored now. Nothing that is still open may ask to stay. */
export function startOver(): void {
  window.addEventListener('beforeunload', (event) => event.stopImmediatePropagation(), { capture: true });
  window.location.reload();
}
