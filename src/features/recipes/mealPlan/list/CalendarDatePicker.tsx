import { addMonths, startOfMonth } from 'date-fns';
import { useEffect, useEffectEvent, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { addListener } from '@/core/state/eventBus';
import { TextButton } from '@/design/buttons/TextButton';
import { Modal } from '@/design/modals/Modal';
import { CalendarDateRangePicker } from '@/design/pickers/CalendarDateRangePicker';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';

const MONTHS_BACK = 60;
const MONTHS_AHEAD = 12;
const WIDEST = 420;
const HIGHEST = 560;

interface CalendarDatePickerProps {
  visible: boolean;
  selected: Date;
  onClose: () => void;
  onPress: (day: Date) => void;
}

/** A calendar over the screen, of some years back and a year ahead, on which one day is picked. */
export function CalendarDatePicker({ visible, ...props }: CalendarDatePickerProps) {
  const window = useWindowDimensions();
  return (
    <Modal
      visible={visible}
      label="Choose a day"
      borderRadius="widget"
      overlayOpacity={0.5}
      contentWidth={Math.min(window.width * 0.92, WIDEST)}
      height={Math.min(window.height * 0.8, HIGHEST)}
      onDismiss={props.onClose}
    >
      <DayCalendar {...props} />
    </Modal>
  );
}

function DayCalendar({ selected, onClose, onPress }: Omit<CalendarDatePickerProps, 'visible'>) {
  const [today] = useState(() => new Date());
  const pick = useEffectEvent((day: Date | undefined) => {
    if (!day) return;
    onClose();
    onPress(day);
  });
  useEffect(
    () => addListener<Date | undefined>('handleDateRangePickerStartDatePress', (day) => pick(day)),
    [],
  );
  return (
    <>
      <Box variant="basicRow" justifyContent="space-between" padding="m">
        <Text role="heading" fontWeight="medium">
          Choose a day
        </Text>
        <TextButton label="Close" hitSlop={12} onPress={onClose} />
      </Box>
      <CalendarDateRangePicker
        variant="date"
        selectedStartDate={selected}
        calendarStartDate={startOfMonth(addMonths(today, -MONTHS_BACK))}
        numberOfMonths={MONTHS_BACK + 1 + MONTHS_AHEAD}
      />
    </>
  );
}
