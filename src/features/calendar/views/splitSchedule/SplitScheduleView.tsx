import { getCalendarEventKeyFromDate } from '@/core/dates/calendarKeys';
import { useSurfaceAwareGutters } from '@/design/layout/useSurfaceAwareGutters';
import { Box } from '@/design/primitives/Box';
import { ScrollView } from '@/design/scrolling/ScrollView';
import { spacing } from '@/design/theme/tokens';
import { AllDayEventsHeader } from '../../allDay/AllDayEventsHeader';
import type { CalendarViewInputs } from '../../calendarViewInputs';
import { aboveFooter } from '../../footerSizes';
import { concerns } from '../../items/calendarItem';
import { UnreadCalendar } from '../../items/UnreadCalendar';
import { useFilteredCalendarItems } from '../../items/useFilteredCalendarItems';
import { useWithoutPlace } from '../../items/useWithoutPlace';
import { useColumnSize } from '../columns/useColumnSize';
import { ScheduleViewList } from '../schedule/ScheduleViewList';
import { AddEventButton } from './AddEventButton';
import { AddFamilyColumn } from './AddFamilyColumn';
import { AvatarHeader } from './AvatarHeader';
import { useCalendarDiscussionUsers } from './useCalendarDiscussionUsers';

/** The plan of a day as a list for each person. */
export function SplitScheduleView({ viewDate, isCalendarViewActive }: CalendarViewInputs) {
  const { events, tasks, mealPlans, reading } = useFilteredCalendarItems({
    calendarView: 'schedule',
    startDate: viewDate,
    endDate: viewDate,
    refetchOnFocus: isCalendarViewActive,
  });
  const withoutPlace = useWithoutPlace({ events, tasks });
  const users = useCalendarDiscussionUsers();
  const isAlone = users.length <= 1;
  const width = useColumnSize(users.length + (isAlone ? 1 : 0), spacing.s);
  const gutter = useSurfaceAwareGutters();
  const day = getCalendarEventKeyFromDate(viewDate);

  return (
    <Box flex={1} backgroundColor="white">
      <ScrollView
        stickyHeaderIndices={[0]}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={aboveFooter}
      >
        <AllDayEventsHeader viewDate={viewDate} {...withoutPlace} mealPlans={mealPlans} />
        <ScrollView horizontal showsHorizontalScrollIndicator={false}>
          <Box flexDirection="row" columnGap="s" paddingHorizontal={gutter} paddingTop="m">
            {users.map((user) => (
              <Box key={user.id} width={width} rowGap="xxs">
                <AvatarHeader user={user} />
                <ScheduleViewList
                  viewDate={viewDate}
                  events={events[day]?.scheduledEvents.filter((event) => concerns(event, user.id)) ?? []}
                  tasks={tasks[day]?.scheduledTasks.filter((task) => concerns(task, user.id)) ?? []}
                  condensed
                />
                <AddEventButton userId={user.id} />
              </Box>
            ))}
            {isAlone ? <AddFamilyColumn width={width} /> : null}
          </Box>
        </ScrollView>
      </ScrollView>
      <UnreadCalendar {...reading} />
    </Box>
  );
}
