import { format } from 'date-fns';
import { memo } from 'react';
import { dateDisplayFormat } from '@/core/dates/dateDisplayFormat';
import { useReactiveSettings } from '@/core/state/settings';
import { Box } from '../primitives/Box';
import { Text } from '../primitives/Text';
import { CalendarDayItem } from './CalendarDayItem';
import { type DaySelection, getCalendarDayItemProps, getWeekColumn } from './calendarDays';

interface CalendarMonthItemProps extends DaySelection {
  month: string;
  days: readonly Date[];
  calendarItemSize: number;
  titleHeight: number;
}

function MonthItem({
  month,
  days,
  calendarItemSize: size,
  titleHeight,
  ...selection
}: CalendarMonthItemProps) {
  const { weekStartsOn } = useReactiveSettings('calendar');
  const first = new Date(month);
  return (
    <Box width={size * 7}>
      <Box height={titleHeight} justifyContent="center">
        <Text variant="subtext" fontWeight="medium" accessibilityRole="header">
          {format(first, dateDisplayFormat.monthYear)}
        </Text>
      </Box>
      <Box flexDirection="row" flexWrap="wrap" rowGap="xxs">
        <Box width={size * getWeekColumn(first, weekStartsOn)} />
        {days.map((day) => (
          <CalendarDayItem
            key={day.getDate()}
            day={day}
            size={size}
            {...getCalendarDayItemProps(day, selection, weekStartsOn)}
          />
        ))}
      </Box>
    </Box>
  );
}

/** Hosts make new dates each time they are drawn. */
export const CalendarMonthItem = memo(
  MonthItem,
  ({ days: _, ...last }, { days: __, ...next }) => JSON.stringify(last) === JSON.stringify(next),
);
