/** Hears of what other tabs store or delete under a key of the secure store. */
export function watchStored(key: string, onChange: () => void): void {
  window.addEventListener('storage', (event) => {
    if (event.key === key || event.key === null) onChange();
  });
}

/** Reads the page anew, with what is stored now. */
export function startOver(): void {
  window.location.reload();
}
