import { format } from 'date-fns';
import { useRetryKeys } from '@/core/data/useRetryKeys';
import { dateDisplayFormat } from '@/core/dates/dateDisplayFormat';
import { formattedDays } from '@/core/dates/weekdays';
import {
  emptyReminderInput,
  fromReminderFormValues,
  type ReminderFormValues,
} from '@/core/reminders/folderReminder';
import { Analytics } from '@/core/reporting/analytics';
import { emitEvent } from '@/core/state/eventBus';
import { useEditDiscussionMutation } from '@/graphql/operations.generated';

/** Gives the folder form beneath the reminder that was set. */
export const SET_FOLDER_REMINDER_EVENT = 'setFolderReminderSettings';

export function useEditFolderReminder() {
  const [editDiscussion] = useEditDiscussionMutation();
  const once = useRetryKeys();

  /** A folder that is still to be made gets its reminder with the form. Of another one, the last says whom it had reminded. */
  const handleEditFolderReminder = async (
    values: ReminderFormValues,
    discussionId?: string,
    reminderUserIds?: string[],
  ) => {
    emitEvent(SET_FOLDER_REMINDER_EVENT, { ...values, reminderEnabled: true });
    if (!discussionId) return undefined;
    const reminder = fromReminderFormValues(values);
    const input = { discussionId, reminderInput: reminder ?? emptyReminderInput };
    const result = await once('reminder', (idempotencyKey) =>
      editDiscussion({ variables: { input }, context: { before: { reminderUserIds }, idempotencyKey } }),
    );
    const details = {
      dayOfWeek: formattedDays[values.byweekday],
      time: format(values.time, dateDisplayFormat.time),
      numUsers: values.reminderUserIds.length,
    };
    Analytics.track('edit_folder_notification_settings', { removed: !reminder, ...(reminder && details) });
    return result;
  };
  return { handleEditFolderReminder };
}
