import { getDay } from 'date-fns';
import { getDaysOfThisWeek } from '@/core/dates/calendarLabels';
import { getCalendarStartAndEndDatesByView } from '@/core/dates/calendarViews';
import { useReactiveSettings } from '@/core/state/settings';
import { Box } from '@/design/primitives/Box';
import type { CalendarViewInputs } from '../../calendarViewInputs';
import { UnreadCalendar } from '../../items/UnreadCalendar';
import { useFilteredCalendarItems } from '../../items/useFilteredCalendarItems';
import { WeekColumns } from './WeekColumns';

/** The days of a week, or of a weekend, beside each other. */
export function WeekView({ viewDate, isCalendarViewActive }: CalendarViewInputs) {
  const { calendarView: chosenView, weekViewDays, weekViewLayout } = useReactiveSettings('calendar');
  // Names that earlier versions stored show weeks too.
  const calendarView = chosenView === 'weekends' ? 'weekends' : 'week';
  const { startDate, endDate } = getCalendarStartAndEndDatesByView(viewDate, calendarView);
  const { events, tasks, reading } = useFilteredCalendarItems({
    calendarView,
    startDate,
    endDate,
    refetchOnFocus: isCalendarViewActive,
  });

  const isWeek = calendarView === 'week';
  const days = getDaysOfThisWeek(viewDate, calendarView).filter(
    (day) => !isWeek || weekViewDays.includes(getDay(day)),
  );
  return (
    <Box flex={1}>
      <WeekColumns
        days={days}
        events={events}
        tasks={tasks}
        compact={isWeek && weekViewLayout === 'compact'}
        opensToday={isWeek}
      />
      <UnreadCalendar {...reading} />
    </Box>
  );
}
