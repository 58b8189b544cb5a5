import { format } from 'date-fns';
import { dateDisplayFormat } from '@/app/config/dateDisplayFormat';
import { formattedDays } from '@/app/config/weekdays';
import {
  emptyReminderInput,
  fromReminderFormValues,
  type ReminderFormValues,
} from '@/app/notifications/folderReminder';
import { useUpdateReminders } from '@/app/notifications/useUpdateReminders';
import { Analytics } from '@/app/reporting/analytics';
import { emitEvent } from '@/app/state/eventBus';
import { useEditDiscussionMutation } from '@/graphql/operations.generated';

/** Gives the folder form beneath the reminder that was set. */
export const SET_FOLDER_REMINDER_EVENT = 'setFolderReminderSettings';

export function useEditFolderReminder() {
  const [editDiscussion] = useEditDiscussionMutation();
  const updateReminders = useUpdateReminders();

  /** A folder that is still to be made gets its reminder with the form. */
  const handleEditFolderReminder = async (values: ReminderFormValues, discussionId?: string) => {
    emitEvent(SET_FOLDER_REMINDER_EVENT, { ...values, reminderEnabled: true });
    if (!discussionId) return undefined;
    const reminder = fromReminderFormValues(values);
    const input = { discussionId, reminderInput: reminder ?? emptyReminderInput };
    const result = await editDiscussion({ variables: { input } });
    void updateReminders();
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
