import { useEffect, useState } from 'react';

/** In which a finger still comes down on what lay there before. */
const AIMING_MS = 300;

/** Whether an entry has just come to where another one lay. */
export function useHasMoved(y: number, height: number): boolean {
  const [rest, setRest] = useState(y);
  useEffect(() => {
    if (y === rest) return;
    const timer = setTimeout(() => setRest(y), AIMING_MS);
    return () => clearTimeout(timer);
  }, [y, rest]);
  return Math.abs(y - rest) > height / 2;
}
