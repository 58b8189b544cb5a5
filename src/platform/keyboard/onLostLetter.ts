/** A phone shows its keyboard only for a field that has the focus. */
export const onLostLetter =
  (_write: (letter: string) => boolean): (() => void) =>
  () => {};
