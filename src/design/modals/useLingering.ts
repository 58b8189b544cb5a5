import { useEffect, useEffectEvent, useState } from 'react';

/** True while something is visible, and as long after that as it takes to fade out. */
export function useLingering(visible: boolean, fadeMs: number, onGone?: () => void): boolean {
  const [lingers, setLingers] = useState(visible);
  if (visible && !lingers) setLingers(true);
  const leaving = lingers && !visible;
  const leave = useEffectEvent(() => {
    setLingers(false);
    onGone?.();
  });
  useEffect(() => {
    if (!leaving) return;
    const timer = setTimeout(() => leave(), fadeMs);
    return () => clearTimeout(timer);
  }, [leaving, fadeMs]);
  return lingers;
}
