import { useEffect, useState } from 'react';

/** True while something is visible, and as long after that as it takes to fade out. */
export function useLingering(visible: boolean, fadeMs: number): boolean {
  const [lingers, setLingers] = useState(visible);
  if (visible && !lingers) setLingers(true);
  const leaving = lingers && !visible;
  useEffect(() => {
    if (!leaving) return;
    const timer = setTimeout(() => setLingers(false), fadeMs);
    return () => clearTimeout(timer);
  }, [leaving, fadeMs]);
  return lingers;
}
