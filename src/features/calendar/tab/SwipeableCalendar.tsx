import { useReactiveVar } from '@apollo/client/react';
import { useLayoutEffect, useState } from 'react';
import type { CalendarViewName } from '@/core/config/calendarViewKinds';
import { getCalendarCycleFunction, setCalendarViewableDateRange } from '@/core/dates/calendarViews';
import { emitEvent } from '@/core/state/eventBus';
import {
  reactiveCalendarAnchorDay,
  reactiveInitialScrollPositionDay,
  reactiveSelectedDay,
} from '@/core/state/reactiveVariables';
import { useReactiveSettings } from '@/core/state/settings';
import { resetCalendarDetails } from '../details/useCalendarDetails';
import { Pager } from '../pager/Pager';
import { dayNumber, dayOfNumber, firstDayOfMonth, monthNumber } from '../pager/pageNumbers';
import { topOfHour } from '../views/columns/useOpeningScroll';
import { EventCalendarView } from './EventCalendarView';

const pageOf = (date: Date, calendarView: string): number =>
  calendarView === 'month' ? monthNumber(date) : dayNumber(date);

const firstDayOf = (page: number, calendarView: string): Date =>
  calendarView === 'month' ? firstDayOfMonth(page) : dayOfNumber(page);

/** A day or a month on each page. */
export function SwipeableCalendar({ calendarView }: { calendarView: CalendarViewName }) {
  useState(() => {
    // Days begin at the present hour, also for those who swipe on at once.
    if (calendarView === 'day') reactiveInitialScrollPositionDay(topOfHour(new Date()));
  });
  const anchor = useReactiveVar(reactiveCalendarAnchorDay);
  const { weekStartsOn } = useReactiveSettings('calendar');
  const anchorPage = pageOf(anchor, calendarView);
  // Swipes count until the calendar is sent somewhere else.
  const [swiped, setSwiped] = useState({ anchor, page: anchorPage });
  const page = swiped.anchor === anchor ? swiped.page : anchorPage;
  const dateOf = (index: number) => getCalendarCycleFunction(calendarView, 'add')(anchor, index - anchorPage);

  const shownTime = dateOf(page).getTime();
  // biome-ignore lint/correctness/useExhaustiveDependencies: weeks that begin on another day are other days
  useLayoutEffect(
    () => setCalendarViewableDateRange(new Date(shownTime), calendarView),
    [shownTime, calendarView, weekStartsOn],
  );

  return (
    <Pager
      page={page}
      pageBuffer={1}
      fillsHeight
      onPageChange={(next) => {
        setSwiped({ anchor, page: next });
        resetCalendarDetails();
        reactiveSelectedDay(dateOf(next).toISOString());
        emitEvent('notifyCalendarScrollDay', reactiveInitialScrollPositionDay());
      }}
      renderPage={(index, isShown) => (
        <CalendarPage calendarView={calendarView} page={index} isShown={isShown} />
      )}
    />
  );
}

interface CalendarPageProps {
  calendarView: CalendarViewName;
  page: number;
  isShown: boolean;
}

/** Its date stays the same object, so that a page isn't drawn anew when it comes into sight. */
const CalendarPage = ({ calendarView, page, isShown }: CalendarPageProps) => (
  <EventCalendarView
    calendarView={calendarView}
    viewDate={firstDayOf(page, calendarView)}
    isCalendarViewActive={isShown}
  />
);
