let isFinished = false;

/**
 * Goes where a screen leads once it is done. Any other way out of a form with unsaved changes asks first: see
 * `useKeepChanges`.
 */
export function goOn(go: () => void): void {
  isFinished = true;
  try {
    go();
  } finally {
    isFinished = false;
  }
}

export const isGoingOn = (): boolean => isFinished;
