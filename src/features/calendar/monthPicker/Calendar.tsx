import { useLayoutEffect, useRef, useState } from 'react';
import { getCalendarEventKeyFromDate } from '@/core/dates/calendarKeys';
import { useToday } from '@/core/state/useToday';
import { Box } from '@/design/primitives/Box';
import type { PagerControls } from '../pager/Pager';
import { firstDayOfMonth, monthNumber } from '../pager/pageNumbers';
import { Header } from './Header';
import { SwipeableCalendar } from './SwipeableCalendar';
import { TodayButton } from './TodayButton';

export interface CalendarProps {
  /** The first of several decides which month is shown. */
  selectedDate: Date | readonly Date[];
  /** Gets the day that was pressed, or the current moment when "Return to" was. */
  setSelectedDate: (date: Date, pressed?: boolean) => void;
  /** Offers the way back to today. */
  showResetCalendarButton?: boolean | undefined;
  showDaysOfWeek?: boolean | undefined;
  showHeader?: boolean | undefined;
  /** Also for months of this year. */
  alwaysShowYear?: boolean | undefined;
  /** Gets the first day of the month, and how many months it lies after that of the selected date. */
  onPageChange?: ((month: Date, index: number) => void) | undefined;
}

/** A month to pick a day from; the selection is its host's. */
export function Calendar({
  selectedDate,
  setSelectedDate,
  showResetCalendarButton = false,
  showDaysOfWeek = true,
  showHeader = true,
  alwaysShowYear = false,
  onPageChange,
}: CalendarProps) {
  const selectedDates = selectedDate instanceof Date ? [selectedDate] : selectedDate;
  const firstDate = selectedDates[0] ?? new Date();
  const selectedTime = firstDate.getTime();
  const selectedMonth = monthNumber(firstDate);
  const today = useToday();
  // Another selection brings its own month into sight.
  const [turned, setTurned] = useState({ selectedTime, month: selectedMonth });
  const month = turned.selectedTime === selectedTime ? turned.month : selectedMonth;
  const pager = useRef<PagerControls>(null);
  const latestSetter = useRef(setSelectedDate);
  useLayoutEffect(() => {
    latestSetter.current = setSelectedDate;
  }, [setSelectedDate]);

  return (
    <Box overflow="hidden">
      {showHeader ? (
        <Header
          selectedDay={firstDayOfMonth(month)}
          alwaysShowYear={alwaysShowYear}
          onPressPrevious={() => pager.current?.turn(-1)}
          onPressNext={() => pager.current?.turn(1)}
        />
      ) : null}
      <SwipeableCalendar
        ref={pager}
        month={month}
        selectedDates={selectedDates}
        showDaysOfWeek={showDaysOfWeek}
        onPressDay={(date, pressed) => latestSetter.current(date, pressed)}
        onPageChange={(next) => {
          setTurned({ selectedTime, month: next });
          onPageChange?.(firstDayOfMonth(next), next - selectedMonth);
        }}
      />
      {showResetCalendarButton ? (
        <TodayButton
          showTodayButton={getCalendarEventKeyFromDate(firstDate) !== today || month !== selectedMonth}
          onPressToday={() => {
            setSelectedDate(new Date());
            setTurned({ selectedTime, month: selectedMonth });
          }}
        />
      ) : null}
    </Box>
  );
}
