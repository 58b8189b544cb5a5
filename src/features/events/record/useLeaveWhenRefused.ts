import { useEffect, useEffectEvent } from 'react';
import { isDeletedHere } from '@/core/data/deleteHere';
import { isGone } from '@/core/data/errors';
import { useCloseScreen } from '@/core/navigation/navigationHelpers';
import { openRoute } from '@/core/navigation/navigationRef';
import { showAlert } from '@/core/state/dialogs';
import { useGoneNotice } from '@/design/toasts/useCloseWhenGone';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';

interface Loading {
  id: string;
  error: Error | undefined;
  /** Something to show is there, perhaps from before. */
  isLoaded: boolean;
  /** It is being written, and stays open once it has loaded. */
  isForm?: boolean;
}

/** Nobody stays on the screen of an event or a to-do that can't be opened. */
export function useLeaveWhenRefused(
  what: 'event' | 'task',
  { id, error, isLoaded, isForm = false }: Loading,
): void {
  const close = useCloseScreen();
  const sayNotOpened = useNotSavedNotice('Not opened');
  const isRefused = isGone(error);
  const isWritten = isForm && isLoaded;
  useGoneNotice(id, isRefused && isWritten);
  const isUnreachable = error !== undefined && !isRefused && !isLoaded;

  const leave = useEffectEvent(() => {
    if (isDeletedHere(id)) close();
    else if (!isWritten)
      showAlert('An error occurred.', `You do not have access to this ${what}.`, [
        { text: 'Ok', onPress: () => openRoute('Dashboard') },
      ]);
  });
  const giveUp = useEffectEvent(() => {
    sayNotOpened(error);
    close();
  });
  useEffect(() => {
    if (isRefused) leave();
    else if (isUnreachable) giveUp();
  }, [isRefused, isUnreachable]);
}
