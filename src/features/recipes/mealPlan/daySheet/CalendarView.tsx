import { useLayoutEffect, useRef, useState } from 'react';
import { setCalendarViewableDateRange } from '@/core/dates/calendarViews';
import { emitEvent } from '@/core/state/eventBus';
import {
  reactiveCalendarViewableDateRange,
  reactiveInitialScrollPositionDay,
} from '@/core/state/reactiveVariables';
import { Box } from '@/design/primitives/Box';
import { resetCalendarDetails } from '@/features/calendar/details/useCalendarDetails';
import { Pager, type PagerControls } from '@/features/calendar/pager/Pager';
import { dayOfNumber } from '@/features/calendar/pager/pageNumbers';
import { topOfHour } from '@/features/calendar/views/columns/useOpeningScroll';
import { DayView } from './DayView';
import { DayViewHeader } from './DayViewHeader';

interface CalendarViewProps {
  /** The number of the day. */
  page: number;
  onPageChange: (page: number) => void;
  onPressClose: () => void;
}

/** The days, to swipe through. */
export function CalendarView({ page, onPageChange, onPressClose }: CalendarViewProps) {
  const pager = useRef<PagerControls>(null);
  useState(() => {
    // Until somebody has scrolled to other hours, the present one is of interest.
    if (reactiveInitialScrollPositionDay() === 0) reactiveInitialScrollPositionDay(topOfHour(new Date()));
  });
  // The calendar on its own tab goes on where it was left.
  useLayoutEffect(() => {
    const former = reactiveCalendarViewableDateRange();
    return () => {
      reactiveCalendarViewableDateRange(former);
      resetCalendarDetails();
    };
  }, []);
  useLayoutEffect(() => setCalendarViewableDateRange(dayOfNumber(page), 'day'), [page]);

  return (
    <Pager
      ref={pager}
      page={page}
      pageBuffer={1}
      fillsHeight
      onPageChange={(next) => {
        onPageChange(next);
        emitEvent('notifyCalendarScrollDay', reactiveInitialScrollPositionDay());
      }}
      renderPage={(number, isShown) => (
        <Box flex={1} overflow="hidden" backgroundColor="white">
          <DayViewHeader
            viewDate={dayOfNumber(number)}
            onPressPrev={() => pager.current?.turn(-1)}
            onPressNext={() => pager.current?.turn(1)}
            onPressClose={onPressClose}
          />
          <DayView page={number} isCalendarViewActive={isShown} />
        </Box>
      )}
    />
  );
}
