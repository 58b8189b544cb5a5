import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { useEffect, useRef } from 'react';
import { FORM_ERROR } from '@/core/config/constants';
import { sendError } from '@/core/reporting/crashReporter';
import { useNotificationContext } from '@/design/toasts/NotificationContext';

function messageOf(error: unknown): string {
  // A program's own words for a lost connection say nothing to people.
  if (error instanceof TypeError) return 'Please check your connection and try again.';
  return (CombinedGraphQLErrors.is(error) || error instanceof Error) && error.message
    ? error.message
    : FORM_ERROR;
}

/** Says why a form wasn't saved. The form stays as it was filled in, ready to be saved again. */
export function useHandleErrorWithNotification() {
  const { notify, clear } = useNotificationContext();
  const notice = useRef('');
  useEffect(() => () => clear(notice.current), [clear]);
  return (error: unknown): void => {
    sendError(error);
    clear(notice.current);
    notice.current = notify({
      icon: 'Exclamation',
      iconColor: 'white',
      textColor: 'white',
      backgroundColor: 'red',
      title: 'Error',
      description: messageOf(error),
      numberOfLines: 10,
      shouldPersist: true,
    });
  };
}
