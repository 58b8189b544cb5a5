import { format } from 'date-fns';
import { dateDisplayFormat } from '@/core/dates/dateDisplayFormat';
import { Box } from '@/design/primitives/Box';
import { CalendarWeatherItem } from '@/features/weather/CalendarWeatherItem';
import type { WeatherForecast } from '@/features/weather/forecastRecords';
import { MoreButton } from '../../../allDay/MoreButton';
import { useShowWeatherForecast } from '../../../allDay/useShowWeatherForecast';
import { useWeekViewGridSectionHeight } from '../../../allDay/useWeekViewGridSectionHeight';
import { getCalendarItemHeightFromSectionHeight } from '../../../items/calendarItem';
import { moveCalendarTo } from '../../../moveCalendar';
import { saveCalendarView } from '../../../saveCalendarView';
import { CalendarHeaderRow } from './CalendarHeaderRow';
import type { HeaderRow } from './weekBars';

interface AllDayEventsProps {
  date: Date;
  left: number;
  width: number;
  rows: readonly HeaderRow[];
  /** How many items don't fit. */
  more: number;
  /** Some day beside it shows the weather: all rows begin below, so that bars don't lie over it. */
  hasWeather: boolean;
  forecast: WeatherForecast | undefined;
}

/** What belongs to the whole of a day, below its name. Bars lie over the cells of the next days. */
export function AllDayEvents({ date, left, width, rows, more, hasWeather, forecast }: AllDayEventsProps) {
  const { showWeatherForDate } = useShowWeatherForecast();
  const sectionHeight = useWeekViewGridSectionHeight();
  const height = getCalendarItemHeightFromSectionHeight(sectionHeight);
  const showDay = () => {
    moveCalendarTo(date);
    saveCalendarView('day');
  };
  return (
    <Box>
      {hasWeather && (
        <Box height={height} borderRadius="calendarEvent" overflow="hidden" marginBottom="xxxs">
          {showWeatherForDate(date) && <CalendarWeatherItem compact item={{ forecast }} viewDate={date} />}
        </Box>
      )}
      {rows.map(({ item, span }, index) => (
        <Box key={item?.key ?? index} height={height}>
          {item && span > 0 && (
            <CalendarHeaderRow
              item={item}
              date={date}
              left={left}
              reach={(span - 1) * width}
              width={span * width}
              height={height}
            />
          )}
        </Box>
      ))}
      {more > 0 && (
        <MoreButton
          label={`+${more}`}
          accessibilityLabel={`${more} more on ${format(date, dateDisplayFormat.fullDayAndMonth)}`}
          sectionHeight={sectionHeight}
          onPress={showDay}
        />
      )}
    </Box>
  );
}
