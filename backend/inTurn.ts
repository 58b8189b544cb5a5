const lines = new Map<string, Promise<unknown>>();

/** Does what stands in the same line one after the other: each sees what the one before it has left. */
export async function inTurn<T>(line: string, work: () => Promise<T>): Promise<T> {
  const turn = (lines.get(line) ?? Promise.resolve()).then(work, work);
  lines.set(line, turn);
  try {
    return await turn;
  } finally {
    if (lines.get(line) === turn) lines.delete(line);
  }
}
