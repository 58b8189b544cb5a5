import { useEffect, useEffectEvent } from 'react';
import { isDeletedHere } from '@/core/data/deleteHere';
import { isGone } from '@/core/data/errors';
import { useCloseScreen } from '@/core/navigation/navigationHelpers';
import { useNotificationContext } from './NotificationContext';

/** Says that what a screen shows is gone. */
export function useGoneNotice() {
  const { notify } = useNotificationContext();
  return (shouldPersist = false): void => {
    notify({
      icon: 'Exclamation',
      iconColor: 'white',
      textColor: 'white',
      title: 'No longer here',
      description: 'Somebody has deleted this, or you are no longer in its folder.',
      shouldPersist,
    });
  };
}

/** Closes the calling screen, and says that what it showed is gone. */
export function useCloseAsGone(): () => void {
  const closeScreen = useCloseScreen();
  const tell = useGoneNotice();
  return () => {
    tell();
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

/** The same for what people write: once it has loaded, it stays open with their words. */
export function useStayWhenGone(
  id: string,
  isLoaded: boolean,
  error: Error | undefined,
  isMissing = false,
): void {
  const close = useCloseAsGone();
  const tell = useGoneNotice();
  const react = useEffectEvent(() => {
    if (!isLoaded) close();
    else if (!isDeletedHere(id)) tell(true);
  });
  const gone = isMissing || isGone(error);
  useEffect(() => {
    if (gone) react();
  }, [gone]);
}
