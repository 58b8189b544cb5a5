import { useRef } from 'react';
import type { ScrollViewInstance } from 'react-native';
import { mapTasksToUserId } from '@/core/dates/taskRules';
import { Box } from '@/design/primitives/Box';
import { ScrollView } from '@/design/scrolling/ScrollView';
import { AllDayEventsHeader } from '../../allDay/AllDayEventsHeader';
import type { CalendarViewInputs } from '../../calendarViewInputs';
import { TIMELINE_CALENDAR_AVATAR_BAR_WIDTH } from '../../dayGrid/gridSizes';
import { HoursScroll, useHoursScroll } from '../../dayGrid/InSight';
import { aboveFooter } from '../../footerSizes';
import { UnreadCalendar } from '../../items/UnreadCalendar';
import { useFilteredCalendarItems } from '../../items/useFilteredCalendarItems';
import { useWithoutPlace } from '../../items/useWithoutPlace';
import { useOpeningScroll } from '../columns/useOpeningScroll';
import { usePeople } from '../sideBySideDay/usePeople';
import { AvatarSideBar } from './AvatarSideBar';
import { Grid } from './Grid';
import { TimelineHorizontalData } from './TimelineHorizontalData';
import { TIME_HEADER_HEIGHT, TimeMarkersHeader } from './TimeMarkersHeader';
import { generateTimelineData, getStartingTimePosition } from './timelineLayout';

const OPENING_SCROLL_DELAY = 350;

/** One day from left to right, with a band for each person. */
export function TimelineHorizontal({ viewDate, isCalendarViewActive }: CalendarViewInputs) {
  const { events, tasks, mealPlans, reading } = useFilteredCalendarItems({
    calendarView: 'day',
    startDate: viewDate,
    endDate: viewDate,
    refetchOnFocus: isCalendarViewActive,
  });
  const withoutPlace = useWithoutPlace({ events, tasks });
  const { people } = usePeople();
  const bands = generateTimelineData(people, viewDate, { events, tasks });
  const avatars = useRef<ScrollViewInstance>(null);
  const { rows, hours } = useHoursScroll(getStartingTimePosition());
  const { onMove } = useOpeningScroll(
    (animated) => rows.current?.scrollTo({ x: getStartingTimePosition(), animated }),
    { delay: OPENING_SCROLL_DELAY },
  );

  return (
    <Box flex={1} backgroundColor="white">
      <AllDayEventsHeader viewDate={viewDate} {...withoutPlace} mealPlans={mealPlans} />
      <Box flex={1} flexDirection="row">
        <Box
          width={TIMELINE_CALENDAR_AVATAR_BAR_WIDTH}
          backgroundColor="white"
          zIndex={1}
          shadowColor="softBlack"
          shadowOffset={{ width: 2, height: 0 }}
          shadowOpacity={0.1}
          shadowRadius={3}
        >
          <ScrollView
            ref={avatars}
            scrollEnabled={false}
            showsVerticalScrollIndicator={false}
            stickyHeaderIndices={[0]}
            contentContainerStyle={aboveFooter}
          >
            <Box height={TIME_HEADER_HEIGHT} backgroundColor="white" />
            <AvatarSideBar viewDate={viewDate} bands={bands} tasksByUser={mapTasksToUserId(tasks)} />
          </ScrollView>
        </Box>
        <ScrollView
          ref={rows}
          horizontal
          showsHorizontalScrollIndicator={false}
          scrollEventThrottle={16}
          onScroll={({ nativeEvent: { contentOffset } }) => onMove(contentOffset.x)}
        >
          <ScrollView
            showsVerticalScrollIndicator={false}
            stickyHeaderIndices={[0]}
            contentContainerStyle={aboveFooter}
            scrollEventThrottle={16}
            onScroll={({ nativeEvent: { contentOffset } }) =>
              avatars.current?.scrollTo({ y: contentOffset.y, animated: false })
            }
          >
            <TimeMarkersHeader />
            <Box>
              <Grid viewDate={viewDate} bands={bands} />
              <HoursScroll value={hours}>
                <TimelineHorizontalData viewDate={viewDate} bands={bands} />
              </HoursScroll>
            </Box>
          </ScrollView>
        </ScrollView>
      </Box>
      <UnreadCalendar {...reading} />
    </Box>
  );
}
