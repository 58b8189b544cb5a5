/** Hears of what other tabs store or delete under a key of the secure store. */
export function watchStored(key: string, onChange: () => void): void {
  window.addEventListener('storage', (event) => {
    if (event.key === key || event.key === null) onChange();
  });
}

/** Reads the page anew, with what is stored now. Nothing that is still open may ask to stay. */
export function startOver(): void {
  window.addEventListener('beforeunload', (event) => event.stopImmediatePropagation(), { capture: true });
  window.location.reload();
}
