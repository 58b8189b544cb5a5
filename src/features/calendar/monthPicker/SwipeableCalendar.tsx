import type { Ref } from 'react';
import { Pager, type PagerControls } from '../pager/Pager';
import { firstDayOfMonth, monthNumber } from '../pager/pageNumbers';
import { Grid } from './Grid';

const READY_MONTHS = 5;

interface SwipeableCalendarProps {
  ref: Ref<PagerControls>;
  month: number;
  selectedDates: readonly Date[];
  showDaysOfWeek: boolean;
  onPressDay: (date: Date, pressed: boolean) => void;
  onPageChange: (month: number) => void;
}

export function SwipeableCalendar({
  ref,
  month,
  selectedDates,
  showDaysOfWeek,
  onPressDay,
  onPageChange,
}: SwipeableCalendarProps) {
  return (
    <Pager
      ref={ref}
      page={month}
      pageBuffer={READY_MONTHS}
      onPageChange={onPageChange}
      renderPage={(page) => (
        <Grid
          viewDate={firstDayOfMonth(page)}
          // A month that the selection doesn't touch isn't drawn anew.
          selectedDates={selectedDates.filter((date) => Math.abs(monthNumber(date) - page) <= 1)}
          showDaysOfWeek={showDaysOfWeek}
          onPressDay={onPressDay}
        />
      )}
    />
  );
}
