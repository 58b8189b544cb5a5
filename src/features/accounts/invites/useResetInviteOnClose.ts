import { useEffect, useEffectEvent } from 'react';

/** An invitation that has been looked at doesn't come back by itself. */
export function useResetInviteOnClose(resetInvite: () => void): void {
  const reset = useEffectEvent(resetInvite);
  useEffect(() => () => reset(), []);
}
