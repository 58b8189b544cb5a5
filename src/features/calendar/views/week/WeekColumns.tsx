import { getDay, isSameDay } from 'date-fns';
import { getCalendarEventKeyFromDate } from '@/core/dates/calendarKeys';
import { useIsLowWindow } from '@/design/layout/useIsLowWindow';
import { useWindowDimensions } from '@/design/layout/useWindowDimensions';
import { Box } from '@/design/primitives/Box';
import { useShowWeatherForecast } from '../../allDay/useShowWeatherForecast';
import { generateDayViewData } from '../../dayGrid/dayLayout';
import { DAY_VIEW_TIME_MARKER_WIDTH } from '../../dayGrid/gridSizes';
import type { ItemBuckets } from '../../items/dayBuckets';
import { useIsLowCalendar } from '../../useIsLowCalendar';
import { Day } from '../columns/Day';
import { DayColumns } from '../columns/DayColumns';
import { useColumnSize } from '../columns/useColumnSize';
import { DayLabel } from './DayLabel';
import { AllDayEvents } from './header/AllDayEvents';
import { layOutWeekHeader } from './header/weekBars';
import { useCalendarWeeklyWeather } from './useCalendarWeeklyWeather';

interface WeekColumnsProps extends ItemBuckets {
  days: readonly Date[];
  /** All days fit into the window, however narrow. */
  compact: boolean;
  opensToday: boolean;
}

/** Apart from what reads the items: an answer that brings nothing new draws none of them again. */
export function WeekColumns({ days, events, tasks, compact, opensToday }: WeekColumnsProps) {
  const forecasts = useCalendarWeeklyWeather();
  const { showWeatherForDate } = useShowWeatherForecast();
  const comfortableWidth = useColumnSize(days.length, 0, DAY_VIEW_TIME_MARKER_WIDTH);
  const compactWidth = (useWindowDimensions().width - DAY_VIEW_TIME_MARKER_WIDTH) / days.length;
  const width = compact ? compactWidth : comfortableWidth;
  const isLow = useIsLowWindow();
  const isLowCalendar = useIsLowCalendar();
  const header = layOutWeekHeader(days, { events, tasks }, isLow ? 1 : isLowCalendar ? 2 : undefined);
  return (
    <DayColumns
      columnWidth={width}
      openingColumn={opensToday ? days.findIndex((day) => isSameDay(day, new Date())) : undefined}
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
  );
}
