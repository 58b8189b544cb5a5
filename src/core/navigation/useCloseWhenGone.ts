import { useEffect, useEffectEvent } from 'react';
import { isGone } from '@/core/data/errors';
import { useCloseScreen } from './navigationHelpers';

/** Nobody stays on the screen of something that the server no longer gives out. */
export function useCloseWhenGone(error: Error | undefined, tell?: (error?: Error) => void): void {
  const closeScreen = useCloseScreen();
  const close = useEffectEvent(() => {
    tell?.(error);
    closeScreen();
  });
  const gone = isGone(error);
  useEffect(() => {
    if (gone) close();
  }, [gone]);
}
