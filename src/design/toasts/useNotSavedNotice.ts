import { errorSentence } from '@/core/data/errors';
import { useNotificationContext } from './NotificationContext';

/** Says that something somebody did hasn't reached the server. */
export function useNotSavedNotice(title = 'Not saved') {
  const { notify } = useNotificationContext();
  return (error?: unknown): void => {
    notify({
      icon: 'Exclamation',
      iconColor: 'white',
      textColor: 'white',
      title,
      description: errorSentence(error),
    });
  };
}
