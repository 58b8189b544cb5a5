import type { ComponentType } from 'react';
import type { CalendarViewName } from '@/core/config/calendarViewKinds';
import { useReactiveSettings } from '@/core/state/settings';
import { loadLater } from '@/core/timing/loadLater';
import { WaitForCode } from '@/core/timing/WaitForCode';
import { ActivityIndicator } from '@/design/primitives/ActivityIndicator';
import type { CalendarViewInputs } from '../calendarViewInputs';
import { SideBySideDayView } from '../views/sideBySideDay/SideBySideDayView';

const { DayView } = loadLater(() => import('../views/columns/DayView'));
const { MonthView } = loadLater(() => import('../views/month/MonthView'));
const { ScheduleView } = loadLater(() => import('../views/schedule/ScheduleView'));
const { SplitScheduleView } = loadLater(() => import('../views/splitSchedule/SplitScheduleView'));
const { TimelineHorizontal } = loadLater(() => import('../views/timeline/TimelineHorizontal'));
const { WeekView } = loadLater(() => import('../views/week/WeekView'));

const views: Record<CalendarViewName, ComponentType<CalendarViewInputs>> = {
  day: DayView,
  'side-by-side-day': SideBySideDayView,
  week: WeekView,
  weekends: WeekView,
  month: MonthView,
  schedule: ScheduleView,
  'split-schedule': SplitScheduleView,
  timeline: TimelineHorizontal,
};

interface EventCalendarViewProps extends CalendarViewInputs {
  calendarView: string;
}

export function EventCalendarView({ calendarView, ...inputs }: EventCalendarViewProps) {
  const View = views[calendarView as CalendarViewName] ?? WeekView;
  const { weekStartsOn, softEventColors } = useReactiveSettings('calendar');
  return (
    <WaitForCode fallback={<ActivityIndicator size="large" />}>
      {/* The functions that tell weeks and colors read these settings themselves. */}
      <View key={`${weekStartsOn} ${softEventColors}`} {...inputs} />
    </WaitForCode>
  );
}
