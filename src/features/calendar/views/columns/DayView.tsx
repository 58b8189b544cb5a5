import { getCalendarStartAndEndDatesByView } from '@/core/dates/calendarViews';
import { Box } from '@/design/primitives/Box';
import { ScrollView } from '@/design/scrolling/ScrollView';
import { steadyOffset } from '@/platform/views/steadyOffset';
import { AllDayEventsHeader } from '../../allDay/AllDayEventsHeader';
import type { CalendarViewInputs } from '../../calendarViewInputs';
import { DayHours } from '../../dayGrid/DayHours';
import { HoursScroll } from '../../dayGrid/InSight';
import { aboveFooter } from '../../footerSizes';
import { UnreadCalendar } from '../../items/UnreadCalendar';
import { useFilteredCalendarItems } from '../../items/useFilteredCalendarItems';
import { useSharedScroll } from './useSharedScroll';

/** A page of the calendar with one day of everybody. */
export function DayView({ viewDate, isCalendarViewActive }: CalendarViewInputs) {
  const { startDate, endDate } = getCalendarStartAndEndDatesByView(viewDate, 'day');
  const { events, tasks, mealPlans, reading } = useFilteredCalendarItems({
    calendarView: 'day',
    startDate,
    endDate,
    refetchOnFocus: isCalendarViewActive,
  });
  const { rows, hours, contentOffset, onScroll } = useSharedScroll(isCalendarViewActive);
  return (
    <Box flex={1} backgroundColor="white">
      <ScrollView
        ref={rows}
        style={steadyOffset}
        stickyHeaderIndices={[0]}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={aboveFooter}
        contentOffset={contentOffset}
        scrollEventThrottle={16}
        onScroll={onScroll}
      >
        <AllDayEventsHeader viewDate={startDate} events={events} tasks={tasks} mealPlans={mealPlans} />
        <HoursScroll value={hours}>
          <DayHours viewDate={startDate} events={events} tasks={tasks} />
        </HoursScroll>
      </ScrollView>
      <UnreadCalendar {...reading} />
    </Box>
  );
}
