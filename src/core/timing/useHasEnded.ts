import { useEffect, useState } from 'react';

interface Work {
  hasEnded: boolean;
  end: Promise<void>;
}

/** For `useHasEnded`. */
export function begin(promise: Promise<unknown>): Work {
  const end = promise.then(() => {
    work.hasEnded = true;
  });
  const work: Work = { hasEnded: false, end };
  return work;
}

/** Known at the first drawing already, when the work has ended by then. */
export function useHasEnded(work: Work): boolean {
  const [hasEnded, setHasEnded] = useState(work.hasEnded);
  useEffect(() => void work.end.then(() => setHasEnded(true)), [work]);
  return hasEnded;
}
