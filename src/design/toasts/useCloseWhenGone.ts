import { useEffect, useEffectEvent } from 'react';
import { isGone } from '@/core/data/errors';
import { useCloseScreen } from '@/core/navigation/navigationHelpers';
import { useNotificationContext } from './NotificationContext';

/** Closes the calling screen, and says that what it showed is gone. */
export function useCloseAsGone(): () => void {
  const closeScreen = useCloseScreen();
  const { notify } = useNotificationContext();
  return () => {
    notify({
      icon: 'Exclamation',
      iconColor: 'white',
      textColor: 'white',
      title: 'No longer here',
      description: 'Somebody has deleted this, or you are no longer in its folder.',
    });
    closeScreen();
  };
}

/** Nobody stays on the screen of something that the server no longer gives out, nor wonders where it went. */
export function useCloseWhenGone(error: Error | undefined, isMissing = false): void {
  const close = useEffectEvent(useCloseAsGone());
  const gone = isMissing || isGone(error);
  useEffect(() => {
    if (gone) close();
  }, [gone]);
}
