/** Of a term that is searched, blanks included. */
export const MIN_CHAR_FOR_SEARCH = 3;
const KEPT = 10;

/** The newest first, each once. */
export function withTerm(history: readonly string[], text: string): readonly string[] {
  const term = text.trim();
  if (term.length < MIN_CHAR_FOR_SEARCH) return history;
  return [term, ...history.filter((entry) => entry !== term)].slice(0, KEPT);
}
