import { errorSentence } from '@/core/data/errors';
import { useNotificationContext } from './NotificationContext';

/** Says that something somebody did hasn't reached the server, and gives what takes that back. */
export function useNotSavedNotice(title = 'Not saved') {
  const { notify, clear } = useNotificationContext();
  return (error?: unknown): (() => void) => {
    const notice = notify({
      icon: 'Exclamation',
      iconColor: 'white',
      textColor: 'white',
      title,
      description: errorSentence(error),
    });
    return () => clear(notice);
  };
}
