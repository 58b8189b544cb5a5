/** Sorts alike on every device, whatever its language; what has no text comes first. */
export function compareTexts(one?: string | null, other?: string | null): number {
  const [text, otherText] = [one ?? '', other ?? ''];
  return text === otherText ? 0 : text < otherText ? -1 : 1;
}
