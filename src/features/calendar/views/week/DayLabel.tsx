import { format } from 'date-fns';
import { CALENDAR_DAY_SIZE } from '@/core/config/constants';
import { getCalendarEventKeyFromDate } from '@/core/dates/calendarKeys';
import { dateDisplayFormat } from '@/core/dates/dateDisplayFormat';
import { useToday } from '@/core/state/useToday';
import { Box } from '@/design/primitives/Box';
import { Shape } from '@/design/primitives/Shape';
import { Text } from '@/design/primitives/Text';
import { useIsLowCalendar } from '../../useIsLowCalendar';

export function DayLabel({ compact, date }: { compact: boolean; date: Date }) {
  const isLow = useIsLowCalendar();
  const isToday = getCalendarEventKeyFromDate(date) === useToday();
  const weekday = format(date, dateDisplayFormat.dayOfTheWeek);
  return (
    <Box
      flexDirection={isLow ? 'row' : 'column'}
      alignItems="center"
      justifyContent="center"
      gap={isLow ? 'xxs' : 'xxxs'}
    >
      <Text variant="microtext" fontWeight="bold" numberOfLines={1} accessibilityLabel={weekday}>
        {compact ? weekday[0] : weekday}
      </Text>
      <Shape
        variant="circle"
        size={CALENDAR_DAY_SIZE}
        backgroundColor={isToday ? 'ctaPrimaryButton' : 'none'}
      >
        <Text variant="microtext" color={isToday ? 'white' : 'greyDarkest'}>
          {format(date, dateDisplayFormat.dayNumber)}
        </Text>
      </Shape>
    </Box>
  );
}
