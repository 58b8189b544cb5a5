import { format } from 'date-fns';
import { useController, useFormContext, useWatch } from 'react-hook-form';
import { dateDisplayFormat } from '@/core/dates/dateDisplayFormat';
import { formattedDays } from '@/core/dates/weekdays';
import { useCallbackAfterMount } from '@/core/navigation/useCallbackAfterMount';
import type { ReminderFormValues } from '@/core/reminders/folderReminder';
import { TextField } from '@/design/forms/TextField';
import { TimePicker } from '@/design/pickers/TimePicker';
import { Box } from '@/design/primitives/Box';
import { Band } from './Band';
import { ForWhoField } from './ForWhoField';
import { WeekdayPicker } from './WeekdayPicker';

const MESSAGE_LENGTH = 100;

export function FolderReminderForm({ discussionId }: { discussionId: string | undefined }) {
  const { setValue } = useFormContext<ReminderFormValues>();
  const { field: weekday } = useController<ReminderFormValues, 'byweekday'>({ name: 'byweekday' });
  const { field: time } = useController<ReminderFormValues, 'time'>({ name: 'time' });

  // Who comes here wants a reminder, also when somebody else switches it off meanwhile.
  const isOn = useWatch<ReminderFormValues, 'reminderEnabled'>({ name: 'reminderEnabled' });
  const onFocus = () => {
    if (!isOn) setValue('reminderEnabled', true, { shouldDirty: true });
  };
  useCallbackAfterMount({ executeFocusCallbackOnMount: true, onFocus }, [isOn]);

  return (
    <Box variant="formFieldGroup" overflow="hidden">
      <Box paddingHorizontal="s">
        <ForWhoField
          name="reminderUserIds"
          selectedDiscussionId={discussionId}
          minSelectedUsers={1}
          disabled={!discussionId}
        />
      </Box>
      <Band text="Select a day to send the reminder" value={`${formattedDays[weekday.value]}s`} />
      <Box padding="s">
        <WeekdayPicker name="byweekday" />
      </Box>
      <Band text="Select a time to send the reminder" value={format(time.value, dateDisplayFormat.time)} />
      <Box alignItems="center" padding="s">
        <TimePicker value={time.value} minuteStep={5} onChange={time.onChange} />
      </Box>
      <Band text="Customize your reminder text" />
      <Box paddingHorizontal="s">
        <TextField
          name="message"
          multiline
          withoutFormatting
          textVariant="default"
          maxLength={MESSAGE_LENGTH}
          placeholder="Enter a message for your reminder notification"
        />
      </Box>
    </Box>
  );
}
