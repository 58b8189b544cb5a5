const handlers: (() => void)[] = [];

function handleKeyDown(event: KeyboardEvent): void {
  if (event.key !== 'Escape' || event.isComposing || event.defaultPrevented) return;
  const top = handlers.at(-1);
  if (!top) return;
  // Else the browser closes a dialog by itself, also one that must stay.
  event.preventDefault();
  top();
}

/** The Escape key asks what lies on top to close. */
export function onEscape(handler: () => void): () => void {
  // Text fields keep their keys from bubbling, so this listens on the way down.
  const entry = () => handler();
  if (handlers.push(entry) === 1) window.addEventListener('keydown', handleKeyDown, true);
  return () => {
    handlers.splice(handlers.indexOf(entry), 1);
    if (handlers.length === 0) window.removeEventListener('keydown', handleKeyDown, true);
  };
}
