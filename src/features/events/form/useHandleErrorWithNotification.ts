import { useEffect, useRef } from 'react';
import { errorSentence } from '@/core/data/errors';
import { useNotificationContext } from '@/design/toasts/NotificationContext';

/**
 * Says why a form wasn't saved, and gives what takes that back. The form stays as it was filled in, ready to be saved again.
 */
export function useHandleErrorWithNotification() {
  const { notify, clear } = useNotificationContext();
  const notice = useRef('');
  useEffect(() => () => clear(notice.current), [clear]);
  return (error: unknown): (() => void) => {
    clear(notice.current);
    notice.current = notify({
      icon: 'Exclamation',
      iconColor: 'white',
      textColor: 'white',
      backgroundColor: 'red',
      title: 'Error',
      description: errorSentence(error),
      numberOfLines: 10,
      shouldPersist: true,
    });
    return () => clear(notice.current);
  };
}
