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
  return data.map((plotted, index) => (
    <PlottedCalendarItemWrapper
      // biome-ignore lint/suspicious/noArrayIndexKey: tiles keep nothing, and another day is drawn sooner into the same
      key={index}
      {...plotted}
      date={viewDate}
      calendarView="day"
      compact={compact}
    />
  ));
}
