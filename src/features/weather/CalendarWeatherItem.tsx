import { type NavigationProp, useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { getCalendarEventKeyFromDate } from '@/core/dates/calendarKeys';
import type { Routes } from '@/core/navigation/routes';
import { useReactiveSettings } from '@/core/state/settings';
import type { WeatherLocation } from '@/core/state/settingsDefaults';
import { TouchableRow, type TouchableRowProps } from '@/design/buttons/TouchableRow';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { forecast } from './forecast';
import { DEFAULT_WEATHER_FORECAST, type WeatherForecast } from './forecastRecords';
import { findCalendarPlace } from './places/findCalendarPlace';
import { useLocation } from './places/useLocation';
import { useWeather } from './useWeather';
import { WeatherIcon } from './WeatherIcon';

interface CalendarWeatherItemProps {
  /** The day's weather, if the calendar knows it already. */
  item: { forecast?: WeatherForecast | undefined };
  viewDate: Date;
  /** For narrow columns: neither the place nor an invitation in words. */
  compact?: boolean;
}

/** The weather of one day of the calendar, or an invitation to set the place. */
export function CalendarWeatherItem({ item, viewDate, compact = false }: CalendarWeatherItemProps) {
  const { calendarLocation } = useReactiveSettings('weather');
  return calendarLocation ? (
    <Forecast location={calendarLocation} viewDate={viewDate} known={item.forecast} compact={compact} />
  ) : (
    <SetLocation compact={compact} />
  );
}

interface ForecastProps {
  location: WeatherLocation;
  viewDate: Date;
  known: WeatherForecast | undefined;
  compact: boolean;
}

function Forecast({ location, viewDate, known, compact }: ForecastProps) {
  const navigation = useNavigation<NavigationProp<Routes>>();
  const isFocused = useIsFocused();
  const day = getCalendarEventKeyFromDate(viewDate);
  const answer = useWeather({
    topic: isFocused && !known ? `${location.placeId} ${day}` : undefined,
    ask: (bypassCache) => forecast({ viewDate, location, cacheId: `calendar|header|${day}`, bypassCache }),
  });
  const { icon, temp, description } = known ?? answer ?? DEFAULT_WEATHER_FORECAST;
  const degrees = description === DEFAULT_WEATHER_FORECAST.description ? '--' : `${temp}°`;
  return (
    <WeatherRow
      icon={icon}
      accessibilityLabel={`${location.name} ${degrees}`}
      onPress={() => navigation.navigate('WeatherForecastDetails', { location })}
    >
      {!compact && (
        <Text variant="subtext" fontWeight="medium" numberOfLines={1} fullWidth>
          {location.name}
        </Text>
      )}
      <Text variant="subtext" fontWeight="medium" numberOfLines={1} color="greyDarkest">
        {degrees}
      </Text>
    </WeatherRow>
  );
}

function SetLocation({ compact }: { compact: boolean }) {
  const navigation = useNavigation<NavigationProp<Routes>>();
  const { getDeviceLocation } = useLocation();
  const [isBusy, setIsBusy] = useState(true);

  const find = useEffectEvent(() => findCalendarPlace(getDeviceLocation).then(() => setIsBusy(false)));
  useEffect(() => {
    find();
  }, []);

  const text = isBusy ? 'Getting weather forecast...' : 'See daily weather forecast';
  return (
    <WeatherRow
      icon="02d"
      accessibilityLabel={text}
      onPress={isBusy ? undefined : () => navigation.navigate('WeatherLocationPicker', {})}
    >
      <Text variant="subtext" numberOfLines={1} fullWidth color={isBusy ? 'greyDarkest' : 'ctaPrimaryText'}>
        {compact ? '+' : text}
      </Text>
    </WeatherRow>
  );
}

function WeatherRow({ icon, children, ...props }: TouchableRowProps & { icon: string }) {
  return (
    <TouchableRow
      variant="touchableCalendarHeaderRow"
      backgroundColor="whiteDarker"
      columnGap="xs"
      disableFeedback
      width="100%"
      height="100%"
      {...props}
    >
      <Box width={16} alignItems="center">
        <WeatherIcon name={icon} variant="indicator" />
      </Box>
      {children}
    </TouchableRow>
  );
}
