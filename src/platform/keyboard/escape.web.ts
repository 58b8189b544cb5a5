const handlers: (() => void)[] = [];
let tellChange = () => {};

export const hasEscape = (): boolean => handlers.length > 0;

/** Does what the Escape key does. */
export const pressEscape = (): void => handlers.at(-1)?.();

/** Told whenever there is something to close, or no longer. */
export function watchEscape(watcher: () => void): void {
  tellChange = watcher;
}

function handleKeyDown(event: KeyboardEvent): void {
  if (event.key !== 'Escape' || event.isComposing || event.defaultPrevented || !hasEscape()) return;
  // Else the browser closes a dialog by itself, also one that must stay.
  event.preventDefault();
  pressEscape();
}

/** The Escape key asks what lies on top to close. */
export function onEscape(handler: () => void): () => void {
  // Text fields keep their keys from bubbling, so this listens on the way down.
  const entry = () => handler();
  if (handlers.push(entry) === 1) window.addEventListener('keydown', handleKeyDown, true);
  tellChange();
  return () => {
    handlers.splice(handlers.indexOf(entry), 1);
    if (handlers.length === 0) window.removeEventListener('keydown', handleKeyDown, true);
    tellChange();
  };
}
