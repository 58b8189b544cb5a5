import { calendarViewOf } from '@/core/config/calendarViewKinds';
import { useReactiveSettings } from '@/core/state/settings';
import { Box } from '@/design/primitives/Box';
import { SwipeableCalendar } from './SwipeableCalendar';
import { VerticalCalendar } from './VerticalCalendar';

const FORMER_NAMES = ['board', 'multi-day'];

export function ViewContainer() {
  const { calendarView } = useReactiveSettings('calendar');
  const view = calendarViewOf(calendarView);
  const isKnown = view !== undefined || FORMER_NAMES.includes(calendarView);
  return (
    <Box flex={1}>
      {view?.hasPages ? (
        // Each view counts its pages anew.
        <SwipeableCalendar key={calendarView} calendarView={calendarView} />
      ) : (
        isKnown && <VerticalCalendar key={calendarView} calendarView={calendarView} />
      )}
    </Box>
  );
}
