/** A browser moves the page by itself and tells nothing of its keyboard. */
export const useKeyboardShown = () => false;
