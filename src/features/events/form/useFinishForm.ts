import { format } from 'date-fns';
import { useRef } from 'react';
import { dateDisplayFormat } from '@/core/dates/dateDisplayFormat';
import { useGoBack } from '@/design/headers/useGoBack';
import { useHandleErrorWithNotification } from './useHandleErrorWithNotification';

/** Runs what saves or deletes an event, one at a time, and closes the form once it is done. */
export function useFinishForm() {
  const goBack = useGoBack();
  const handleError = useHandleErrorWithNotification();
  const isBusy = useRef(false);
  return async (action: () => Promise<unknown>): Promise<void> => {
    if (isBusy.current) return;
    isBusy.current = true;
    try {
      await action();
      goBack();
    } catch (error) {
      handleError(error);
    }
    isBusy.current = false;
  };
}

/** "Only edit recurring event on Mon, Mar 2 2026" */
export const dayInOption = (day: Date | undefined): string =>
  format(day ?? new Date(), dateDisplayFormat.abbreviatedDayMonthYear);
