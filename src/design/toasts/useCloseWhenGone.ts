import { useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { isDeletedHere } from '@/core/data/deleteHere';
import { isGone } from '@/core/data/errors';
import { useCloseScreen } from '@/core/navigation/navigationHelpers';
import { useNotificationContext } from './NotificationContext';

const goneNotice = {
  icon: 'Exclamation',
  iconColor: 'white',
  textColor: 'white',
  title: 'No longer here',
  description: 'Somebody has deleted this, or you are no longer in its folder.',
} as const;

export function useSayGone(): () => void {
  const { notify } = useNotificationContext();
  return () => void notify(goneNotice);
}

/** Closes the calling screen, and says that what its route names is gone. */
export function useCloseAsGone(): () => void {
  const closeScreen = useCloseScreen();
  const sayGone = useSayGone();
  const { params } = useRoute();
  return () => {
    if (!Object.values(params ?? {}).some(isDeletedHere)) sayGone();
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

/** Says the same as long as somebody still has the words before them that they wrote there. */
export function useGoneNotice(id: string, gone: boolean): void {
  const { notify, clear } = useNotificationContext();
  const tell = useEffectEvent(() => notify({ ...goneNotice, shouldPersist: true, isOngoing: true }));
  const takeBack = useEffectEvent(clear);
  useEffect(() => {
    if (!gone || isDeletedHere(id)) return;
    const notice = tell();
    return () => takeBack(notice);
  }, [id, gone]);
}

/** For the screen of what people write: once it has loaded, it stays open with their words. */
export function useStayWhenGone(
  id: string,
  isLoaded: boolean,
  error: Error | undefined,
  isMissing = false,
): void {
  const gone = isMissing || isGone(error);
  useCloseWhenGone(undefined, gone && !isLoaded);
  useGoneNotice(id, gone && isLoaded);
}
