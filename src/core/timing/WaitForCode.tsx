import { type ReactNode, Suspense, useEffect, useState } from 'react';
import { arrivals } from './loadLater';

interface WaitForCodeProps {
  fallback?: ReactNode;
  children: ReactNode;
}

/**
 * Stands above what `loadLater` gives. A `Suspense` alone shows what it had to wait for 0.3 seconds after the fallback at
 * the earliest, also when it has been there for long. Drawn anew by something else, it shows it at once.
 */
export function WaitForCode({ fallback, children }: WaitForCodeProps) {
  const [tries, setTries] = useState(0);
  return (
    <Suspense fallback={<Waiting onArrival={() => setTries(tries + 1)}>{fallback}</Waiting>}>
      {children}
    </Suspense>
  );
}

function Waiting({ onArrival, children }: { onArrival: () => void; children: ReactNode }) {
  useEffect(() => {
    const news = arrivals.subscribe(onArrival);
    return () => news.unsubscribe();
  }, [onArrival]);
  return children;
}
