import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { useController } from 'react-hook-form';
import type { Routes } from '@/core/navigation/routes';
import type { ReminderFormValues } from '@/core/reminders/folderReminder';
import { addListener } from '@/core/state/eventBus';
import { Button } from '@/design/buttons/Button';
import { OnOffSwitch } from '@/design/forms/OnOffSwitch';
import { Box } from '@/design/primitives/Box';
import { SET_FOLDER_REMINDER_EVENT } from '../folderReminder/useEditFolderReminder';
import { FormFieldLabel } from './FormFieldLabel';

interface ReminderFieldProps {
  name: string;
  externalChatId?: string | undefined;
}

/** A reminder goes on only once its own screen has been saved. */
export function ReminderField({ name, externalChatId }: ReminderFieldProps) {
  const navigation = useNavigation<NavigationProp<Routes>>();
  const { field } = useController({ name });
  const reminder: ReminderFormValues = field.value;

  const take = useEffectEvent((values: ReminderFormValues) => field.onChange(values));
  useEffect(() => addListener(SET_FOLDER_REMINDER_EVENT, (values) => take(values)), []);

  const openReminder = () => {
    const reminderInputOverride = { ...reminder, time: reminder.time.toISOString() };
    navigation.navigate('FolderReminderFormStack', {
      screen: 'FolderReminder',
      params: { externalChatId, reminderInputOverride },
    });
  };
  const toggle = (isOn: boolean) =>
    isOn ? openReminder() : field.onChange({ ...reminder, reminderEnabled: false });
  return (
    <Box variant="basicRow" justifyContent="space-between" columnGap="s">
      <Button flex={1} alignItems="flex-start" onPress={openReminder}>
        <FormFieldLabel label="Reminder" subText="Get notified to work on this folder" />
      </Button>
      <OnOffSwitch accessibilityLabel="Reminder" value={reminder.reminderEnabled} onValueChange={toggle} />
    </Box>
  );
}
