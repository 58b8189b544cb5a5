import { useReactiveVar } from '@apollo/client/react';
import { getCalendarHeaderDisplay } from '@/core/dates/calendarLabels';
import {
  reactiveCalendarHeaderDatePickerExpanded,
  reactiveCalendarHeaderLayout,
} from '@/core/state/reactiveVariables';
import { DashboardHeader } from '@/design/headers/DashboardHeader';
import { Accordion } from '@/design/layout/Accordion';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { Box } from '@/design/primitives/Box';
import { generateLayoutRectangle } from '@/design/primitives/generateLayoutRectangle';
import { FamilyName } from '@/media/familyName/FamilyName';
import { toggleDatePicker } from '../toggleDatePicker';
import { useIsLowCalendar } from '../useIsLowCalendar';
import { CalendarPicker } from './CalendarPicker';
import { CollapsedHeaderComponent } from './CollapsedHeaderComponent';
import { useVisibleRange } from './useVisibleRange';

const LEAST_SEARCH_WIDTH = 195;

/** What period is on screen; pressing it folds out a month to choose another day from. */
export function CalendarHeader({ calendarView }: { calendarView: string }) {
  const expanded = useReactiveVar(reactiveCalendarHeaderDatePickerExpanded);
  const isLow = useIsLowCalendar();
  return (
    <Box backgroundColor="white" zIndex={1}>
      <Accordion
        expanded={expanded}
        StaticComponent={
          <Box {...(isLow && { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' })}>
            <Box flexGrow={1} flexBasis={isLow ? LEAST_SEARCH_WIDTH : undefined}>
              <DashboardHeader
                tab="Calendar"
                onPressSettings={() => reactiveCalendarHeaderDatePickerExpanded(false)}
              />
            </Box>
            <TitleComponent calendarView={calendarView} />
          </Box>
        }
        CollapsedComponent={<CollapsedHeaderComponent calendarView={calendarView} />}
        ExpandedComponent={
          <>
            <CalendarPicker />
            <CollapsedHeaderComponent calendarView={calendarView} />
          </>
        }
        onHeightChange={(height, wasExpanded) => {
          if (!wasExpanded) reactiveCalendarHeaderLayout(generateLayoutRectangle({ height }));
        }}
      />
    </Box>
  );
}

function TitleComponent({ calendarView }: { calendarView: string }) {
  const { startDate, endDate } = useVisibleRange();
  return (
    <SurfaceAwareContainer width="auto" maxWidth="100%">
      <FamilyName
        isFlat={useIsLowCalendar()}
        subtitle={getCalendarHeaderDisplay(calendarView, startDate, endDate)}
        onPressSubtitle={toggleDatePicker}
      />
    </SurfaceAwareContainer>
  );
}
