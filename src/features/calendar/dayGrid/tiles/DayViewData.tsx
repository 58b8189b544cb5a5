import { useReactiveSettings } from '@/core/state/settings';
import type { PlottedItem } from '../dayLayout';
import { PlottedCalendarItemWrapper } from './PlottedCalendarItemWrapper';

interface DayViewDataProps {
  viewDate: Date;
  data: readonly PlottedItem[];
}

/** The items of a day over its grid. */
export function DayViewData({ viewDate, data }: DayViewDataProps) {
  const { calendarView, weekViewLayout } = useReactiveSettings('calendar');
  const compact = calendarView === 'week' && weekViewLayout === 'compact';
  return data.map((plotted) => (
    <PlottedCalendarItemWrapper
      key={plotted.item.key}
      {...plotted}
      date={viewDate}
      calendarView="day"
      compact={compact}
    />
  ));
}
