import { format } from 'date-fns';
import { useRef } from 'react';
import { saveInFront } from '@/core/data/saveInFront';
import { dateDisplayFormat } from '@/core/dates/dateDisplayFormat';
import { sayIfReminderStaysSilent } from '@/core/reminders/sayIfNothingRings';
import { sendError } from '@/core/reporting/crashReporter';
import type { Press } from '@/design/forms/formMemory';
import { useGoBack } from '@/design/headers/useGoBack';
import { ignoreNextTapHere } from '@/platform/pointer/ignoreStrayClicks';
import type { EventFormValues } from '../record/eventFormValues';
import { useHandleErrorWithNotification } from './useHandleErrorWithNotification';

/** Saves an event or a to-do as it was when "Save" was pressed, and closes its form. */
export function useSaveForm() {
  const close = useGoBack();
  const tell = useHandleErrorWithNotification();
  return <Values extends object>(press: Press<Values>, action: () => Promise<unknown>): Promise<void> =>
    press.save(action, { tell, close });
}

export function useSaveEvent() {
  const saveForm = useSaveForm();
  return (press: Press<EventFormValues>, action: () => Promise<unknown>): Promise<void> =>
    saveForm(press, async () => {
      await action();
      if (press.values.notify) sayIfReminderStaysSilent();
    });
}

/** Runs what takes an event or a to-do away from its form, one at a time, and closes this. */
export function useFinishForm() {
  const goBack = useGoBack();
  const handleError = useHandleErrorWithNotification();
  const isBusy = useRef(false);
  return async (action: () => Promise<unknown>): Promise<void> => {
    if (isBusy.current) return;
    isBusy.current = true;
    try {
      await saveInFront(action);
      ignoreNextTapHere();
      goBack();
    } catch (error) {
      sendError(error);
      handleError(error);
    }
    isBusy.current = false;
  };
}

/** "Only edit recurring event on Mon, Mar 2 2026" */
export const dayInOption = (day: Date | undefined): string =>
  format(day ?? new Date(), dateDisplayFormat.abbreviatedDayMonthYear);
