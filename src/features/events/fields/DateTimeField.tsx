import { format, roundToNearestMinutes } from 'date-fns';
import { useState } from 'react';
import { FORM_FIELD_ITEM_MIN_HEIGHT } from '@/core/config/constants';
import { dateDisplayFormat } from '@/core/dates/dateDisplayFormat';
import { Button } from '@/design/buttons/Button';
import { Icon } from '@/design/icons/Icon';
import { TimePicker } from '@/design/pickers/TimePicker';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { Calendar } from '@/features/calendar/monthPicker/Calendar';
import { FormFieldSubGroup } from './FormFieldSubGroup';
import { PanelButtons } from './PanelButtons';

interface DateTimeFieldProps {
  /** Names the row for those who don't see it: "Start". */
  label: string;
  date?: Date | undefined;
  time?: Date | undefined;
  showTimeField: boolean;
  showCalendarIcon?: boolean;
  /** What is wrong with the date and the time. */
  errorText?: string | undefined;
  onChangeDate: (date: Date) => void;
  onChangeTime: (time: Date) => void;
  /** Date and time may be missing: they can be taken away, and the panels stay open after a choice. */
  onRemoveDate?: () => void;
  onRemoveTime?: () => void;
}

/** A day and a time of a form; pressing one of them unfolds what changes it. */
export function DateTimeField({
  label,
  date,
  time,
  showTimeField,
  showCalendarIcon = false,
  errorText,
  onChangeDate,
  onChangeTime,
  onRemoveDate,
  onRemoveTime,
}: DateTimeFieldProps) {
  const [openPanel, setOpenPanel] = useState<'date' | 'time'>();
  const panel = openPanel === 'time' && !showTimeField ? undefined : openPanel;
  const close = () => setOpenPanel(undefined);
  const color = errorText ? 'error' : 'softBlack';
  const weight = showCalendarIcon ? 'normal' : 'medium';

  const toggleDate = () => {
    if (!date && panel !== 'date') onChangeDate(new Date());
    setOpenPanel(panel === 'date' ? undefined : 'date');
  };
  const toggleTime = () => {
    if (!time && panel !== 'time') onChangeTime(roundToNearestMinutes(new Date(), { nearestTo: 5 }));
    setOpenPanel(panel === 'time' ? undefined : 'time');
  };
  const chooseDate = (day: Date) => {
    onChangeDate(day);
    if (!onRemoveDate) close();
  };
  const remove = (action: (() => void) | undefined) =>
    action &&
    (() => {
      action();
      close();
    });

  return (
    <>
      <Box
        variant="basicRow"
        flexWrap="wrap"
        alignContent="center"
        justifyContent="space-between"
        minHeight={FORM_FIELD_ITEM_MIN_HEIGHT}
      >
        <Button
          variant="formFieldButton"
          flexGrow={showTimeField ? undefined : 1}
          accessibilityLabel={`${label} date`}
          accessibilityValue={{ text: date ? format(date, dateDisplayFormat.fullDayAndMonth) : 'none' }}
          aria-expanded={panel === 'date'}
          backgroundColor={panel === 'date' ? 'whiteDarkest' : 'white'}
          onPress={toggleDate}
        >
          <Box variant="basicRow" alignSelf="flex-start" columnGap="s">
            {showCalendarIcon && <Icon name="Calendar" size={16} />}
            <Text fontWeight={weight} color={date ? color : 'grey'}>
              {date ? format(date, dateDisplayFormat.abbreviatedDayAndMonth) : 'Add date'}
            </Text>
          </Box>
        </Button>
        {showTimeField && (
          <Button
            variant="formFieldButton"
            accessibilityLabel={`${label} time`}
            accessibilityValue={{ text: time ? format(time, dateDisplayFormat.time) : 'none' }}
            aria-expanded={panel === 'time'}
            backgroundColor={panel === 'time' ? 'whiteDarkest' : 'white'}
            onPress={toggleTime}
          >
            <Text fontWeight={weight} color={time ? color : 'grey'}>
              {time ? format(time, dateDisplayFormat.time) : 'Add time'}
            </Text>
          </Button>
        )}
      </Box>
      {errorText && (
        <Text role="alert" variant="metadata-m" color="error" paddingHorizontal="xs" paddingBottom="s">
          {errorText}
        </Text>
      )}
      <FormFieldSubGroup expanded={panel !== undefined}>
        {() =>
          panel === 'date' ? (
            <>
              <Calendar
                selectedDate={date ?? new Date()}
                showResetCalendarButton
                setSelectedDate={chooseDate}
              />
              <PanelButtons closeLabel="OK" onClose={close} onRemove={remove(onRemoveDate)} />
            </>
          ) : (
            <>
              <Box alignItems="center">
                <TimePicker value={time ?? new Date()} minuteStep={5} onChange={onChangeTime} />
              </Box>
              <PanelButtons closeLabel="Close" onClose={close} onRemove={remove(onRemoveTime)} />
            </>
          )
        }
      </FormFieldSubGroup>
    </>
  );
}
