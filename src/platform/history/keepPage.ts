/** Only a browser can throw away a page that somebody works on. */
export const keepPage = (): (() => void) => () => {};
