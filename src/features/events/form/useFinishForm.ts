import { format } from 'date-fns';
import { useRef } from 'react';
import { dateDisplayFormat } from '@/core/dates/dateDisplayFormat';
import type { IsCurrent } from '@/design/forms/Form';
import { useGoBack } from '@/design/headers/useGoBack';
import { useHandleErrorWithNotification } from './useHandleErrorWithNotification';

/**
 * Runs what saves or deletes an event, one at a time, and closes the form once it is done. What was typed meanwhile
 * stays, for the next save.
 */
export function useFinishForm() {
  const goBack = useGoBack();
  const handleError = useHandleErrorWithNotification();
  const isBusy = useRef(false);
  return async (action: () => Promise<unknown>, isCurrent: IsCurrent = () => true): Promise<void> => {
    if (isBusy.current) return;
    isBusy.current = true;
    isCurrent.follow?.();
    try {
      await action();
      if (isCurrent()) goBack();
    } catch (error) {
      handleError(error);
    }
    isBusy.current = false;
  };
}

/** "Only edit recurring event on Mon, Mar 2 2026" */
export const dayInOption = (day: Date | undefined): string =>
  format(day ?? new Date(), dateDisplayFormat.abbreviatedDayMonthYear);
