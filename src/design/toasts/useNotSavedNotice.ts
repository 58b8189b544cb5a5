import { useNotificationContext } from './NotificationContext';

/** Says that something somebody did hasn't reached the server. */
export function useNotSavedNotice(title = 'Not saved') {
  const { notify } = useNotificationContext();
  return (): void => {
    notify({
      icon: 'Exclamation',
      iconColor: 'white',
      textColor: 'white',
      title,
      description: 'Please check your connection and try again.',
    });
  };
}
