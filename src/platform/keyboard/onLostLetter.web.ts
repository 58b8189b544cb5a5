const TAKES_LETTERS = 'input, textarea, [contenteditable], iframe, dialog';
const TAKES_SPACES = `${TAKES_LETTERS}, button, a`;

/**
 * Hears each letter that nothing takes, until something does. It goes to the field that gets the focus then, unless
 * `write` gives true.
 */
export function onLostLetter(write: (letter: string) => boolean): () => void {
  const hear = (event: KeyboardEvent) => {
    const { key, ctrlKey, metaKey, altKey } = event;
    if (document.activeElement?.closest(key === ' ' ? TAKES_SPACES : TAKES_LETTERS)) stop();
    else if (!ctrlKey && !metaKey && !altKey && [...key].length === 1 && write(key)) event.preventDefault();
  };
  const stop = () => {
    window.removeEventListener('keydown', hear, true);
    window.removeEventListener('blur', stop);
  };
  window.addEventListener('keydown', hear, true);
  // A page within this one takes keys without telling of them.
  window.addEventListener('blur', stop);
  return stop;
}
