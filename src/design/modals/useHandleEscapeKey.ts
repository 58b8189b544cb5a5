import { useEffect, useEffectEvent } from 'react';
import { onEscape } from '@/platform/keyboard/escape';

/** Escape, or the back button of a phone, calls the handler that became active last. */
export function useHandleEscapeKey(handler: (() => void) | undefined, active: boolean): void {
  const handle = useEffectEvent(() => handler?.());
  useEffect(() => (active ? onEscape(() => handle()) : undefined), [active]);
}
