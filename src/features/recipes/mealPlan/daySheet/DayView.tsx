import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { BOTTOM_SHEET_HEIGHT } from '@/core/config/constants';
import { getCalendarStartAndEndDatesByView } from '@/core/dates/calendarViews';
import { ScrollView } from '@/design/scrolling/ScrollView';
import { DayHours } from '@/features/calendar/dayGrid/DayHours';
import { HoursScroll } from '@/features/calendar/dayGrid/InSight';
import { useFilteredCalendarItems } from '@/features/calendar/items/useFilteredCalendarItems';
import { dayOfNumber } from '@/features/calendar/pager/pageNumbers';
import { useSharedScroll } from '@/features/calendar/views/columns/useSharedScroll';

interface DayViewProps {
  /** The number of the day. */
  page: number;
  /** The user sees this page; it isn't one that is kept ready beside it. */
  isCalendarViewActive: boolean;
}

/** The timed events of one day. */
export const DayView = memo(function DayView({ page, isCalendarViewActive }: DayViewProps) {
  const { startDate, endDate } = getCalendarStartAndEndDatesByView(dayOfNumber(page), 'day');
  const { events } = useFilteredCalendarItems({
    calendarView: 'day',
    startDate,
    endDate,
    refetchOnFocus: isCalendarViewActive,
  });
  const { rows, hours, contentOffset, onScroll } = useSharedScroll(isCalendarViewActive);
  return (
    <ScrollView
      ref={rows}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.content}
      contentOffset={contentOffset}
      scrollEventThrottle={16}
      onScroll={onScroll}
    >
      <HoursScroll value={hours}>
        <DayHours viewDate={startDate} events={events} tasks={{}} />
      </HoursScroll>
    </ScrollView>
  );
});

const styles = StyleSheet.create({ content: { paddingBottom: BOTTOM_SHEET_HEIGHT } });
