import { format } from 'date-fns';
import { useController, useWatch } from 'react-hook-form';
import { dateDisplayFormat } from '@/core/dates/dateDisplayFormat';
import { formattedDays } from '@/core/dates/weekdays';
import { SwitchField } from '@/design/forms/SwitchField';
import { TimePicker } from '@/design/pickers/TimePicker';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { useDiscussionByExternalChatId } from '@/features/folders/data/folderLookups';
import { Band } from '@/features/folders/folderReminder/Band';
import { ForWhoField } from '@/features/folders/folderReminder/ForWhoField';
import { WeekdayPicker } from '@/features/folders/folderReminder/WeekdayPicker';
import type { MealPlanReminderValues } from './reminderValues';

const LABEL = 'Send a meal plan reminder';

export function MealPlanReminderForm() {
  const isEnabled = useWatch<MealPlanReminderValues, 'reminderEnabled'>({ name: 'reminderEnabled' });
  return (
    <Box variant="formFieldGroup" overflow="hidden">
      <Box variant="basicRow" justifyContent="space-between" columnGap="s" padding="s">
        <Text flexShrink={1}>{LABEL}</Text>
        <SwitchField name="reminderEnabled" accessibilityLabel={LABEL} />
      </Box>
      {isEnabled && <WhoAndWhen />}
    </Box>
  );
}

function WhoAndWhen() {
  const { discussion } = useDiscussionByExternalChatId();
  const weekday = useWatch<MealPlanReminderValues, 'byweekday'>({ name: 'byweekday' });
  const { field: time } = useController<MealPlanReminderValues, 'time'>({ name: 'time' });
  return (
    <>
      <Box paddingHorizontal="s">
        <ForWhoField
          name="reminderUserIds"
          selectedDiscussionId={discussion?.id}
          minSelectedUsers={1}
          disabled={!discussion}
        />
      </Box>
      <Band text="Select a day to send the reminder" value={`${formattedDays[weekday]}s`} />
      <Box padding="s">
        <WeekdayPicker name="byweekday" />
      </Box>
      <Band text="Select a time to send the reminder" value={format(time.value, dateDisplayFormat.time)} />
      <Box alignItems="center" padding="s">
        <TimePicker value={time.value} minuteStep={5} onChange={time.onChange} />
      </Box>
    </>
  );
}
