import { useReactiveVar } from '@apollo/client/react';
import { DASHBOARD_BOTTOM_TAB_BAR_HEIGHT } from '@/core/config/constants';
import { getCalendarStartAndEndDatesByView } from '@/core/dates/calendarViews';
import { reactiveCalendarHeaderLayout } from '@/core/state/reactiveVariables';
import { useWindowDimensions } from '@/design/layout/useWindowDimensions';
import { Box } from '@/design/primitives/Box';
import { ScrollView } from '@/design/scrolling/ScrollView';
import type { CalendarViewInputs } from '../../calendarViewInputs';
import { aboveFooter } from '../../footerSizes';
import { UnreadCalendar } from '../../items/UnreadCalendar';
import { useFilteredCalendarItems } from '../../items/useFilteredCalendarItems';
import { Grid } from './Grid';
import { MonthViewData } from './MonthViewData';
import { calculateCalendarItemPositions } from './monthLanes';
import { generateViewLayout } from './monthLayout';
import { useOpenAtPresent } from './useOpenAtPresent';
import { useVisiblePart } from './useVisiblePart';

/** The weeks of a month as bands, with a bar for each item. */
export function MonthView({ viewDate, isCalendarViewActive }: CalendarViewInputs) {
  const window = useWindowDimensions();
  const header = useReactiveVar(reactiveCalendarHeaderLayout);
  const pageHeight = window.height - header.height - DASHBOARD_BOTTOM_TAB_BAR_HEIGHT;
  const { visible, onScroll } = useVisiblePart(pageHeight);
  const { events, tasks, reading } = useFilteredCalendarItems({
    calendarView: 'month',
    ...getCalendarStartAndEndDatesByView(viewDate, 'month'),
    refetchOnFocus: isCalendarViewActive,
  });
  const data = calculateCalendarItemPositions(viewDate, { events, tasks }, window.width / 7);
  const weeks = generateViewLayout(viewDate, data, { width: window.width, height: pageHeight });
  const view = useOpenAtPresent({ viewDate, weeks, pageHeight, isUnread: reading.isUnread });
  return (
    <Box flex={1}>
      <ScrollView
        ref={view}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={aboveFooter}
        onScroll={onScroll}
        scrollEventThrottle={16}
      >
        <Box backgroundColor="white">
          <Grid weeks={weeks} />
          <MonthViewData viewDate={viewDate} data={data} weeks={weeks} visible={visible} />
        </Box>
      </ScrollView>
      <UnreadCalendar {...reading} />
    </Box>
  );
}
