import { useEffect, useEffectEvent, useState } from 'react';
import { getCalendarEventKeyFromDate } from '@/core/dates/calendarKeys';
import { startOfLocalDay } from '@/core/dates/floatingTime';
import { useReactiveSettings } from '@/core/state/settings';
import { useHandleAppStateChange } from '@/core/state/useHandleAppStateChange';
import { hourly } from '@/features/weather/forecast';
import type { ForecastMap } from '@/features/weather/forecastRecords';

const cacheId = 'calendar|DayView|hourly|icons';

/** The day's forecast by hours, as long as the calendar shows the weather. */
export function useCalendarHourlyWeather(viewDate?: Date): ForecastMap | undefined {
  const { showWeather } = useReactiveSettings('calendar');
  const { calendarLocation: location } = useReactiveSettings('weather');
  const [weather, setWeather] = useState<ForecastMap>();
  const day = showWeather && viewDate ? getCalendarEventKeyFromDate(viewDate) : undefined;
  const placeId = location?.placeId;

  const ask = async (bypassCache: boolean) =>
    day ? hourly({ viewDate: startOfLocalDay(day), location, cacheId, bypassCache }) : undefined;
  const load = useEffectEvent(() => ask(false));
  // biome-ignore lint/correctness/useExhaustiveDependencies: another day or place has another forecast
  useEffect(() => {
    let isWanted = true;
    load().then((found) => {
      if (isWanted) setWeather(found);
    });
    return () => {
      isWanted = false;
    };
  }, [day, placeId]);
  useHandleAppStateChange({ onActive: () => void ask(true).then(setWeather) });
  return weather;
}
