import { useReactiveVar } from '@apollo/client/react';
import { startOfDay } from 'date-fns';
import { useLayoutEffect } from 'react';
import type { CalendarViewName } from '@/core/config/calendarViewKinds';
import { setCalendarViewableDateRange } from '@/core/dates/calendarViews';
import { reactiveCalendarAnchorDay } from '@/core/state/reactiveVariables';
import { useReactiveSettings } from '@/core/state/settings';
import { EventCalendarView } from './EventCalendarView';

/** One day or week, without pages beside it. */
export function VerticalCalendar({ calendarView }: { calendarView: CalendarViewName }) {
  const anchor = useReactiveVar(reactiveCalendarAnchorDay);
  const { weekStartsOn } = useReactiveSettings('calendar');
  // biome-ignore lint/correctness/useExhaustiveDependencies: weeks that begin on another day are other days
  useLayoutEffect(
    () => setCalendarViewableDateRange(anchor, calendarView),
    [anchor, calendarView, weekStartsOn],
  );
  return <EventCalendarView calendarView={calendarView} viewDate={startOfDay(anchor)} isCalendarViewActive />;
}
