let isQuiet = false;

/** For requests that nobody made: a refusal is no news to anybody. */
export function inBackground<Result>(run: () => Result): Result {
  isQuiet = true;
  try {
    return run();
  } finally {
    isQuiet = false;
  }
}

export const isInBackground = (): boolean => isQuiet;
