import { useEffect, useEffectEvent, useState } from 'react';
import { useHandleAppStateChange } from '@/app/state/useHandleAppStateChange';

const PAUSES_MS = [0, 1000, 2000, 4000, 8000, 16_000, 30_000];
const PATIENCE_MS = 5000;

interface Attempt {
  missing: boolean;
  loading: boolean;
  load: () => Promise<unknown>;
}

/**
 * Loads again what is missing: with growing pauses, and when the app comes back to the foreground. Tells when it
 * has taken so long that people should hear about it.
 */
export function useKeepTrying({ missing, loading, load }: Attempt): boolean {
  const [attempts, setAttempts] = useState(0);
  const [late, setLate] = useState(false);
  const tryAgain = useEffectEvent(() => {
    if (missing) load().catch(() => {});
  });
  useHandleAppStateChange({ onActive: () => missing && load().catch(() => {}) });

  useEffect(() => {
    if (!missing || loading) return;
    const pause = PAUSES_MS[Math.min(attempts, PAUSES_MS.length - 1)];
    const timer = setTimeout(() => {
      setAttempts(attempts + 1);
      tryAgain();
    }, pause);
    return () => clearTimeout(timer);
  }, [missing, loading, attempts]);

  useEffect(() => {
    if (!missing) return;
    const timer = setTimeout(() => setLate(true), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, [missing]);

  return missing && late;
}
