import { useEffect, useEffectEvent, useState } from 'react';
import { keepTrying } from '@/core/state/keepTrying';

const PATIENCE_MS = 5000;

interface Attempt {
  missing: boolean;
  loading: boolean;
  load: () => Promise<unknown>;
}

/** Loads again what is missing. Tells when it has taken so long that people should hear about it. */
export function useKeepTrying({ missing, loading, load }: Attempt): boolean {
  const [late, setLate] = useState(false);
  const tryAgain = useEffectEvent(async () => {
    if (!loading) await load().catch(() => {});
    return false;
  });

  useEffect(() => {
    if (!missing) return;
    const stop = keepTrying(tryAgain);
    const timer = setTimeout(() => setLate(true), PATIENCE_MS);
    return () => {
      stop();
      clearTimeout(timer);
    };
  }, [missing]);

  return missing && late;
}
