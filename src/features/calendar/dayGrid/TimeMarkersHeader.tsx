import Svg, { Path } from 'react-native-svg';
import { getCalendarHourKeyFromDateAndIndex } from '@/core/dates/calendarKeys';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { hexColorFromThemeColor } from '@/design/theme/colorMaths';
import type { WeatherForecast } from '@/features/weather/forecastRecords';
import { WeatherIcon } from '@/features/weather/WeatherIcon';
import {
  DAY_VIEW_CALENDAR_ITEM_MIN_HEIGHT,
  DAY_VIEW_CALENDAR_VIEW_HEIGHT,
  DAY_VIEW_TIME_MARKER_WIDTH,
  HOUR_HEIGHT,
  hours,
  quarterHours,
} from './gridSizes';
import { HourLabel } from './HourLabel';
import { useCalendarHourlyWeather } from './useCalendarHourlyWeather';

const TICK_WIDTH = 12;
const ticks = quarterHours.map(
  (quarter) => `M0 ${quarter * DAY_VIEW_CALENDAR_ITEM_MIN_HEIGHT}h${TICK_WIDTH}`,
);
const ruler = `${ticks.join('')}M${TICK_WIDTH} 0v${DAY_VIEW_CALENDAR_VIEW_HEIGHT}`;

const HourlyWeather = ({ icon, temp }: WeatherForecast) => (
  <Box alignItems="center" paddingTop="s">
    <WeatherIcon variant="indicator" name={icon} color="grey" />
    <Text variant="metadata-s" color="grey">{`${temp}º`}</Text>
  </Box>
);

interface TimeMarkersHeaderProps {
  /** Whose weather stands under the hours. */
  weatherForecastDate?: Date | undefined;
}

/** The hours, left of every grid of a day. */
export function TimeMarkersHeader({ weatherForecastDate }: TimeMarkersHeaderProps) {
  const weather = useCalendarHourlyWeather(weatherForecastDate);
  const weatherAt = (hour: number) =>
    weatherForecastDate && weather?.[getCalendarHourKeyFromDateAndIndex(weatherForecastDate, hour)];
  return (
    <Box flexDirection="row" width={DAY_VIEW_TIME_MARKER_WIDTH} backgroundColor="white">
      <Box flex={1}>
        {hours.map((hour) => {
          const forecast = weatherAt(hour);
          return (
            <Box key={hour} height={HOUR_HEIGHT} paddingLeft="s" alignItems="flex-start">
              <HourLabel hour={hour} weather={forecast && <HourlyWeather {...forecast} />} />
            </Box>
          );
        })}
      </Box>
      <Svg width={TICK_WIDTH} height={DAY_VIEW_CALENDAR_VIEW_HEIGHT} aria-hidden>
        <Path d={ruler} stroke={hexColorFromThemeColor('whiteDarkest')} />
      </Svg>
    </Box>
  );
}
