import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { useEffect, useEffectEvent } from 'react';
import { useCloseScreen } from './navigationHelpers';

/** Nobody stays on the screen of something that the server no longer gives out. */
export function useCloseWhenGone(error: Error | undefined): void {
  const close = useEffectEvent(useCloseScreen());
  const isGone = CombinedGraphQLErrors.is(error);
  useEffect(() => {
    if (isGone) close();
  }, [isGone]);
}
