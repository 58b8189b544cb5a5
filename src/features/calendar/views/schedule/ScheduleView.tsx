import { getCalendarEventKeyFromDate } from '@/core/dates/calendarKeys';
import { getCalendarStartAndEndDatesByView } from '@/core/dates/calendarViews';
import { useCanOpen } from '@/core/navigation/navigationHelpers';
import { Button } from '@/design/buttons/Button';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { ScrollView } from '@/design/scrolling/ScrollView';
import { getAddEventFormParams } from '@/features/folders/defaultLists/addEventFormParams';
import { useAddCalendarItem } from '@/features/folders/defaultLists/useAddCalendarItem';
import { AllDayEventsHeader } from '../../allDay/AllDayEventsHeader';
import type { CalendarViewInputs } from '../../calendarViewInputs';
import { aboveFooter } from '../../footerSizes';
import { UnreadCalendar } from '../../items/UnreadCalendar';
import { useFilteredCalendarItems } from '../../items/useFilteredCalendarItems';
import { ScheduleViewList } from './ScheduleViewList';

/** The plan of a day as a list. */
export function ScheduleView({ viewDate, isCalendarViewActive }: CalendarViewInputs) {
  const { events, tasks, mealPlans, reading } = useFilteredCalendarItems({
    calendarView: 'schedule',
    ...getCalendarStartAndEndDatesByView(viewDate, 'schedule'),
    refetchOnFocus: isCalendarViewActive,
  });
  const day = getCalendarEventKeyFromDate(viewDate);
  return (
    <Box flex={1} backgroundColor="white">
      <ScrollView
        stickyHeaderIndices={[0]}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={aboveFooter}
      >
        <AllDayEventsHeader viewDate={viewDate} events={events} tasks={tasks} mealPlans={mealPlans} />
        <SurfaceAwareContainer useTabletMaxWidth alignSelf="center" paddingTop="m">
          <ScheduleViewList
            viewDate={viewDate}
            events={events[day]?.scheduledEvents ?? []}
            tasks={tasks[day]?.scheduledTasks ?? []}
            empty={<ListEmptyComponent />}
          />
        </SurfaceAwareContainer>
      </ScrollView>
      <UnreadCalendar {...reading} />
    </Box>
  );
}

function ListEmptyComponent() {
  const { addEvent } = useAddCalendarItem();
  const canAdd = useCanOpen()('EventForm');
  return (
    <Button
      disabled={!canAdd}
      disabledOpacity={1}
      alignItems="stretch"
      padding="s"
      backgroundColor="whiteDarkest"
      borderRadius="calendarScheduleItem"
      onPress={() => addEvent(getAddEventFormParams('Calendar'))}
    >
      <Box variant="basicRow" justifyContent="space-between">
        <Text variant="subtext" fontWeight="medium">
          Nothing scheduled
        </Text>
        {canAdd ? (
          <Text variant="subtext" fontWeight="medium" color="ctaPrimaryText">
            Add event
          </Text>
        ) : null}
      </Box>
    </Button>
  );
}
