/** A browser writes at once, and may close the page right after a letter. */
export function writeSoon(write: () => void): () => void {
  write();
  return () => {};
}
