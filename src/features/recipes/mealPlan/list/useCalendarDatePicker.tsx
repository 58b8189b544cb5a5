import { addMonths, startOfMonth } from 'date-fns';
import {
  createRef,
  type FC,
  type Ref,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useState,
} from 'react';
import { addListener } from '@/core/state/eventBus';
import { TextButton } from '@/design/buttons/TextButton';
import { useWindowDimensions } from '@/design/layout/useWindowDimensions';
import { Modal } from '@/design/modals/Modal';
import { CalendarDateRangePicker } from '@/design/pickers/CalendarDateRangePicker';
import { Box } from '@/design/primitives/Box';
import { bindInputs } from '@/design/primitives/bindInputs';
import { Text } from '@/design/primitives/Text';

const MONTHS_BACK = 60;
const MONTHS_AHEAD = 12;
const WIDEST = 420;
const HIGHEST = 560;

interface CalendarDatePickerProps {
  selected: Date;
  onPress: (day: Date) => void;
  ref?: Ref<{ show: () => void }>;
}

/** Gives a calendar to draw, of some years back and a year ahead, on which one day is picked, and what opens it. */
export function useCalendarDatePicker() {
  const [picker] = useState(createPicker);
  return picker;
}

function createPicker() {
  const picker = createRef<{ show: () => void }>();
  const Component: FC<Omit<CalendarDatePickerProps, 'ref'>> = bindInputs(CalendarDatePicker, { ref: picker });
  return [Component, () => picker.current?.show()] as const;
}

function CalendarDatePicker({ ref, ...props }: CalendarDatePickerProps) {
  const [visible, setVisible] = useState(false);
  useImperativeHandle(ref, () => ({ show: () => setVisible(true) }));
  const window = useWindowDimensions();
  const close = () => setVisible(false);
  return (
    <Modal
      visible={visible}
      label="Choose a day"
      borderRadius="widget"
      overlayOpacity={0.5}
      contentWidth={Math.min(window.width * 0.92, WIDEST)}
      height={Math.min(window.height * 0.8, HIGHEST)}
      onDismiss={close}
    >
      <DayCalendar {...props} onClose={close} />
    </Modal>
  );
}

interface DayCalendarProps extends Omit<CalendarDatePickerProps, 'ref'> {
  onClose: () => void;
}

function DayCalendar({ selected, onClose, onPress }: DayCalendarProps) {
  const [today] = useState(() => new Date());
  const pick = useEffectEvent((day: Date | undefined) => {
    if (!day) return;
    onClose();
    onPress(day);
  });
  useEffect(() => addListener('handleDateRangePickerStartDatePress', (day) => pick(day)), []);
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
