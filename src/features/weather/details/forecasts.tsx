import { useState } from 'react';
import { getCalendarEventKeyFromDate } from '@/core/dates/calendarKeys';
import type { WeatherLocation } from '@/core/state/settingsDefaults';
import { forecast, hourly } from '../forecast';
import { useWeather } from '../useWeather';
import { ForecastList } from './ForecastList';
import { dayRowsOf, hourRowsOf } from './forecastRows';

interface PlaceForecastProps {
  widgetId: string | undefined;
  location: WeatherLocation | undefined;
}

export function HourlyForecast({ widgetId = '', location }: PlaceForecastProps) {
  const hours = useWeather({
    topic: location?.placeId,
    ask: (bypassCache) =>
      hourly({
        viewDate: new Date(),
        location,
        numberOfHours: 48,
        cacheId: `${widgetId}|details|hourlyforecast`,
        bypassCache,
      }),
  });
  return <ForecastList rows={hourRowsOf(hours)} />;
}

export function DailyForecast({ widgetId = '', location }: PlaceForecastProps) {
  const [today] = useState(() => getCalendarEventKeyFromDate(new Date()));
  const days = useWeather({
    topic: location?.placeId,
    ask: (bypassCache) =>
      forecast({
        location,
        numberOfDays: 14,
        fillWeekView: false,
        cacheId: `${widgetId}|details|dailyforecast`,
        bypassCache,
      }),
  });
  return <ForecastList rows={dayRowsOf(days, today)} />;
}
