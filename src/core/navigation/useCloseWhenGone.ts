import { useEffect, useEffectEvent } from 'react';
import { isGone } from '@/core/data/errors';
import { useCloseScreen } from './navigationHelpers';

/** Nobody stays on the screen of something that the server no longer gives out. */
export function useCloseWhenGone(error: Error | undefined): void {
  const close = useEffectEvent(useCloseScreen());
  const gone = isGone(error);
  useEffect(() => {
    if (gone) close();
  }, [gone]);
}
