import { useReactiveSettings } from '@/core/state/settings';
import { Box } from '@/design/primitives/Box';
import { SwipeableCalendar } from './SwipeableCalendar';
import { VerticalCalendar } from './VerticalCalendar';

const containers: Record<string, typeof VerticalCalendar> = {
  day: SwipeableCalendar,
  month: SwipeableCalendar,
  schedule: SwipeableCalendar,
  week: VerticalCalendar,
  weekends: VerticalCalendar,
  'split-schedule': VerticalCalendar,
  timeline: VerticalCalendar,
  'side-by-side-day': VerticalCalendar,
  // Earlier versions stored these names.
  board: VerticalCalendar,
  'multi-day': VerticalCalendar,
};

export function ViewContainer() {
  const { calendarView } = useReactiveSettings('calendar');
  const Container = containers[calendarView];
  return (
    <Box flex={1}>
      {/* Each view counts its pages anew. */}
      {Container ? <Container key={calendarView} calendarView={calendarView} /> : null}
    </Box>
  );
}
