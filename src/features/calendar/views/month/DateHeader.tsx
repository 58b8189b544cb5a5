import { format, isSameMonth } from 'date-fns';
import { FontScale } from '@/core/config/constants';
import { getCalendarEventKeyFromDate } from '@/core/dates/calendarKeys';
import { dateDisplayFormat } from '@/core/dates/dateDisplayFormat';
import { useToday } from '@/core/state/useToday';
import { Button } from '@/design/buttons/Button';
import { Shape } from '@/design/primitives/Shape';
import { Text } from '@/design/primitives/Text';
import { MONTH_CALENDAR_ROW_HEADER_HEIGHT } from '../../dayGrid/gridSizes';
import { moveCalendarTo } from '../../moveCalendar';
import { saveCalendarView } from '../../saveCalendarView';

const CIRCLE_SIZE = 16;

/** Leads to the plan of its day. */
export function DateHeader({ date, viewDate }: { date: Date; viewDate: Date }) {
  const isToday = getCalendarEventKeyFromDate(date) === useToday();
  const isOutside = !isSameMonth(date, viewDate);
  return (
    <Button
      flex={1}
      height={MONTH_CALENDAR_ROW_HEADER_HEIGHT}
      accessibilityLabel={format(date, dateDisplayFormat.full)}
      onPress={() => {
        moveCalendarTo(date);
        saveCalendarView('schedule');
      }}
    >
      <Shape variant="circle" size={CIRCLE_SIZE} backgroundColor={isToday ? 'ctaPrimaryButton' : 'white'}>
        <Text
          variant="submicrotext"
          maxFontSizeMultiplier={FontScale.Point2}
          fontWeight={isOutside ? 'normal' : 'medium'}
          color={isToday ? 'white' : isOutside ? 'grey' : 'primary'}
        >
          {format(date, dateDisplayFormat.dayNumber)}
        </Text>
      </Shape>
    </Button>
  );
}
