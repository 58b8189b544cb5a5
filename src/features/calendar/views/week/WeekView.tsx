import { getDay, isSameDay } from 'date-fns';
import { getCalendarEventKeyFromDate } from '@/core/dates/calendarKeys';
import { getDaysOfThisWeek } from '@/core/dates/calendarLabels';
import { getCalendarStartAndEndDatesByView } from '@/core/dates/calendarViews';
import { useReactiveSettings } from '@/core/state/settings';
import { useIsLowWindow } from '@/design/layout/useIsLowWindow';
import { useWindowDimensions } from '@/design/layout/useWindowDimensions';
import { Box } from '@/design/primitives/Box';
import { useShowWeatherForecast } from '../../allDay/useShowWeatherForecast';
import type { CalendarViewInputs } from '../../calendarViewInputs';
import { generateDayViewData } from '../../dayGrid/dayLayout';
import { DAY_VIEW_TIME_MARKER_WIDTH } from '../../dayGrid/gridSizes';
import { UnreadCalendar } from '../../items/UnreadCalendar';
import { useFilteredCalendarItems } from '../../items/useFilteredCalendarItems';
import { Day } from '../columns/Day';
import { DayColumns } from '../columns/DayColumns';
import { useColumnSize } from '../columns/useColumnSize';
import { DayLabel } from './DayLabel';
import { AllDayEvents } from './header/AllDayEvents';
import { layOutWeekHeader } from './header/weekBars';
import { useCalendarWeeklyWeather } from './useCalendarWeeklyWeather';

/** The days of a week, or of a weekend, beside each other. */
export function WeekView({ viewDate, isCalendarViewActive }: CalendarViewInputs) {
  const calendar = useReactiveSettings('calendar');
  // Names that earlier versions stored show weeks too.
  const calendarView = calendar.calendarView === 'weekends' ? 'weekends' : 'week';
  const { startDate, endDate } = getCalendarStartAndEndDatesByView(viewDate, calendarView);
  const { events, tasks, reading } = useFilteredCalendarItems({
    calendarView,
    startDate,
    endDate,
    refetchOnFocus: isCalendarViewActive,
  });
  const forecasts = useCalendarWeeklyWeather();
  const { showWeatherForDate } = useShowWeatherForecast();

  const isWeek = calendarView === 'week';
  const days = getDaysOfThisWeek(startDate, calendarView).filter(
    (day) => !isWeek || calendar.weekViewDays.includes(getDay(day)),
  );
  const compact = isWeek && calendar.weekViewLayout === 'compact';
  const comfortableWidth = useColumnSize(days.length, 0, DAY_VIEW_TIME_MARKER_WIDTH);
  const compactWidth = (useWindowDimensions().width - DAY_VIEW_TIME_MARKER_WIDTH) / days.length;
  const width = compact ? compactWidth : comfortableWidth;
  const isLow = useIsLowWindow();
  const header = layOutWeekHeader(days, { events, tasks }, isLow ? 1 : undefined);
  return (
    <Box flex={1}>
      <DayColumns
        columnWidth={width}
        openingColumn={isWeek ? days.findIndex((day) => isSameDay(day, new Date())) : undefined}
        columns={days.map((date, index) => ({
          // Another week is drawn into the same columns.
          key: String(getDay(date)),
          head: (
            <Box paddingVertical="xxs" rowGap="xxs">
              <DayLabel compact={compact} date={date} />
              <AllDayEvents
                date={date}
                left={index * width}
                width={width}
                rows={header[index]?.rows ?? []}
                more={header[index]?.more ?? 0}
                hasWeather={!isLow && days.some(showWeatherForDate)}
                forecast={forecasts?.[getCalendarEventKeyFromDate(date)]}
              />
            </Box>
          ),
          body: (
            <Day
              date={date}
              plottedData={generateDayViewData(date, width, { events, tasks })}
              gridContainerWidth={width}
            />
          ),
        }))}
      />
      <UnreadCalendar {...reading} />
    </Box>
  );
}
