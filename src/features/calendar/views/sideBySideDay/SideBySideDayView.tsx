import { ADD_FAMILY_CTA } from '@/core/config/constants';
import { mapTasksToUserId } from '@/core/dates/taskRules';
import { Box } from '@/design/primitives/Box';
import { AllDayEventsHeader } from '../../allDay/AllDayEventsHeader';
import type { CalendarViewInputs } from '../../calendarViewInputs';
import { getPlottedDataByUserId } from '../../dayGrid/dayLayout';
import { DAY_VIEW_TIME_MARKER_WIDTH } from '../../dayGrid/gridSizes';
import { UnreadCalendar } from '../../items/UnreadCalendar';
import { useFilteredCalendarItems } from '../../items/useFilteredCalendarItems';
import { useWithoutPlace } from '../../items/useWithoutPlace';
import { useIsLowCalendar } from '../../useIsLowCalendar';
import { Day } from '../columns/Day';
import { DayColumns } from '../columns/DayColumns';
import { useColumnSize } from '../columns/useColumnSize';
import { TaskProgressAvatar } from './TaskProgressAvatar';
import { usePeople } from './usePeople';

/** One day, with a column for each person. */
export function SideBySideDayView({ viewDate }: CalendarViewInputs) {
  const { events, tasks, mealPlans, reading } = useFilteredCalendarItems({
    calendarView: 'day',
    startDate: viewDate,
    endDate: viewDate,
    refetchOnFocus: true,
  });
  const withoutPlace = useWithoutPlace({ events, tasks });
  const isLow = useIsLowCalendar();
  const { people, columns } = usePeople();
  const columnWidth = useColumnSize(columns.length, 0, DAY_VIEW_TIME_MARKER_WIDTH);
  const plottedByUser = getPlottedDataByUserId({
    users: people,
    viewDate,
    gridContainerWidth: columnWidth,
    filteredCalendarItems: { events, tasks },
  });
  const tasksByUser = mapTasksToUserId(tasks);
  return (
    <Box flex={1}>
      <DayColumns
        columnWidth={columnWidth}
        weatherForecastDate={viewDate}
        top={
          <AllDayEventsHeader viewDate={viewDate} {...withoutPlace} mealPlans={mealPlans} hasShadow={false} />
        }
        columns={columns.map((user) => ({
          key: user.id,
          head: (
            <Box marginVertical={isLow ? 'none' : 's'}>
              <TaskProgressAvatar
                variant="horizontal"
                viewDate={viewDate}
                user={user}
                data={tasksByUser[user.id]}
              />
            </Box>
          ),
          body: (
            <Day
              userId={user.id}
              date={viewDate}
              plottedData={plottedByUser[user.id] ?? []}
              gridContainerWidth={columnWidth}
              touchDisabled={user.id === ADD_FAMILY_CTA}
            />
          ),
        }))}
      />
      <UnreadCalendar {...reading} />
    </Box>
  );
}
