import { useReactiveVar } from '@apollo/client/react';
import { useLayoutEffect } from 'react';
import { reactiveCalendarItemBottomSheetHeight } from '@/core/state/reactiveVariables';
import { useReactiveSettings } from '@/core/state/settings';
import { Box } from '@/design/primitives/Box';
import { CalendarDetails } from '../details/CalendarDetails';
import { keepTappedViewInSight } from '../details/tappedView';
import { CalendarHeader } from './CalendarHeader';
import { FloatingFooterButtons } from './FloatingFooterButtons';
import { useLinkedDay } from './useLinkedDay';
import { reactiveMorning } from './useNextMorning';
import { ViewContainer } from './ViewContainer';

/** The family's days, weeks and months. */
export function View() {
  useLinkedDay();
  const { calendarView } = useReactiveSettings('calendar');
  return (
    <Box flex={1} backgroundColor="white">
      <CalendarHeader calendarView={calendarView} />
      <ViewContainer key={useReactiveVar(reactiveMorning)} />
      <FloatingFooterButtons />
      <DetailsSheetSpace />
      <CalendarDetails />
    </Box>
  );
}

/** The content ends above the open details sheet. */
function DetailsSheetSpace() {
  const height = useReactiveVar(reactiveCalendarItemBottomSheetHeight);
  useLayoutEffect(() => keepTappedViewInSight(height), [height]);
  return <Box height={height} />;
}
