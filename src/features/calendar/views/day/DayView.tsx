import { useRef, useState } from 'react';
import { ScrollView, type ScrollViewInstance } from 'react-native';
import { getCalendarStartAndEndDatesByView } from '@/core/dates/calendarViews';
import { reactiveInitialScrollPositionDay } from '@/core/state/reactiveVariables';
import { Box } from '@/design/primitives/Box';
import { steadyOffset } from '@/platform/views/steadyOffset';
import { AllDayEventsHeader } from '../../allDay/AllDayEventsHeader';
import type { CalendarViewInputs } from '../../calendarViewInputs';
import { DayHours } from '../../dayGrid/DayHours';
import { UnreadCalendar } from '../../items/UnreadCalendar';
import { useFilteredCalendarItems } from '../../items/useFilteredCalendarItems';
import { aboveFooter } from '../../tab/footerSizes';
import { topOfHour, useOpeningScroll } from '../columns/useOpeningScroll';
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
  const rows = useRef<ScrollViewInstance>(null);
  const { onScrolled } = useSharedScroll(rows, isCalendarViewActive);
  const [contentOffset] = useState({ x: 0, y: reactiveInitialScrollPositionDay() });
  // Other days keep the hours of the one before, whether they are swiped to or chosen.
  const [isAtPresent] = useState(isCalendarViewActive && contentOffset.y === topOfHour(new Date()));
  const { onMove } = useOpeningScroll(rows, isAtPresent);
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
        onScroll={({ nativeEvent }) => {
          onMove(nativeEvent.contentOffset.y);
          onScrolled(nativeEvent.contentOffset.y);
        }}
      >
        <AllDayEventsHeader viewDate={startDate} events={events} tasks={tasks} mealPlans={mealPlans} />
        <DayHours viewDate={startDate} events={events} tasks={tasks} />
      </ScrollView>
      <UnreadCalendar {...reading} />
    </Box>
  );
}
