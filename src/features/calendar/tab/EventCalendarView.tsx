import type { ComponentType } from 'react';
import { loadLater } from '@/core/timing/loadLater';
import type { CalendarViewInputs } from '../calendarViewInputs';

const { MonthView } = loadLater(() => import('../views/month/MonthView'));
const { ScheduleView } = loadLater(() => import('../views/schedule/ScheduleView'));

const views: Record<string, ComponentType<CalendarViewInputs>> = {
  month: MonthView,
  schedule: ScheduleView,
};

interface EventCalendarViewProps extends CalendarViewInputs {
  calendarView: string;
}

export function EventCalendarView({ calendarView, ...inputs }: EventCalendarViewProps) {
  const View = views[calendarView] ?? ScheduleView;
  return <View {...inputs} />;
}
