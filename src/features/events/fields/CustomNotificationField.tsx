import { useState } from 'react';
import { useFormContext, useWatch } from 'react-hook-form';
import { FORM_FIELD_ITEM_MIN_HEIGHT } from '@/core/config/constants';
import { toReadableValue } from '@/core/reminders/reminderMinutes';
import { reminderUnits } from '@/core/reminders/reminderUnits';
import { getNotifyDescription } from '@/core/texts/formatting';
import { Button } from '@/design/buttons/Button';
import { SwitchField } from '@/design/forms/SwitchField';
import { TextField } from '@/design/forms/TextField';
import { Icon } from '@/design/icons/Icon';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import type { NotifyType } from '@/graphql/operations.generated';
import type { ReminderValues } from '../record/eventFormValues';
import { toMinutesBefore } from '../record/eventInputs';
import { FormFieldSubGroup } from './FormFieldSubGroup';
import { PanelButtons } from './PanelButtons';
import { ToggleSwitch } from './ToggleSwitch';

const UNITS = (Object.keys(reminderUnits) as NotifyType[]).flatMap((value) => {
  const { label } = reminderUnits[value];
  return label ? [{ label, value }] : [];
});

interface CustomNotificationFieldProps {
  /** When it begins, for a reminder at that moment. */
  startTime?: Date | undefined;
  /** It has no time of day: no reminder rings just before midnight. */
  isWholeDay?: boolean;
  disabled?: boolean;
}

/** How long before an event or a to-do its reminder rings. */
export function CustomNotificationField({
  startTime,
  isWholeDay = false,
  disabled = false,
}: CustomNotificationFieldProps) {
  const { setValue } = useFormContext<ReminderValues>();
  const [notify, notifyAmount, notifyType] = useWatch<
    ReminderValues,
    ['notify', 'notifyAmount', 'notifyType']
  >({ name: ['notify', 'notifyAmount', 'notifyType'] });
  const [wantsToEdit, setWantsToEdit] = useState(false);
  const isEditing = wantsToEdit && notify && !disabled;
  const stopEditing = () => setWantsToEdit(false);
  const [minutes = 60] = toMinutesBefore({ notify, notifyAmount, notifyType });
  return (
    <>
      <Box
        variant="basicRow"
        minHeight={FORM_FIELD_ITEM_MIN_HEIGHT}
        paddingHorizontal="xs"
        columnGap="xxs"
        justifyContent="space-between"
      >
        <Box opacity={disabled ? 0.4 : 1}>
          <Icon name="Bell" size={16} />
        </Box>
        <Button
          variant="formFieldButton"
          flex={1}
          alignItems="flex-start"
          disabled={disabled || !notify}
          disabledOpacity={1}
          aria-expanded={isEditing}
          backgroundColor={isEditing ? 'whiteDarker' : undefined}
          onPress={() => setWantsToEdit(!isEditing)}
        >
          <Box>
            <Text color={disabled ? 'grey' : undefined}>
              {disabled
                ? 'Add a person & date to enable notifications'
                : getNotifyDescription({ notify, notifyAmount, notifyType, startTime })}
            </Text>
            {isWholeDay && !disabled && minutes < 60 && (
              <Text variant="metadata-m" color="greyDarkest">
                Add a time to be reminded, or choose an hour or more.
              </Text>
            )}
          </Box>
        </Button>
        {!disabled && <SwitchField name="notify" accessibilityLabel="Reminder" onPress={stopEditing} />}
      </Box>
      <FormFieldSubGroup expanded={isEditing}>
        {() => (
          <>
            <Box variant="basicRow" columnGap="s">
              <Box flex={1}>
                <TextField
                  name="notifyAmount"
                  variant="filled"
                  type="decimal"
                  textVariant="default"
                  autoFocus
                  selectTextOnFocus
                  withoutFormatting
                  clearButtonMode="never"
                  returnKeyType="done"
                  accessibilityLabel="How long before"
                  onChangeText={(text) => setValue('notifyAmount', toReadableValue(text))}
                  onSubmitEditing={stopEditing}
                />
              </Box>
              <ToggleSwitch
                items={UNITS}
                selected={notifyType}
                onChange={(unit) => setValue('notifyType', unit, { shouldDirty: true })}
              />
            </Box>
            <PanelButtons closeLabel="OK" onClose={stopEditing} />
          </>
        )}
      </FormFieldSubGroup>
    </>
  );
}
