import { useReactiveSettings } from '@/core/state/settings';
import { forecast } from '@/features/weather/forecast';
import type { ForecastMap } from '@/features/weather/forecastRecords';
import { useWeather } from '@/features/weather/useWeather';

const cacheId = 'calendar|WeekView|daily|icons';

/** The forecast of all days to come, asked for once for a whole week. */
export function useCalendarWeeklyWeather(): ForecastMap | undefined {
  const { showWeather } = useReactiveSettings('calendar');
  const { calendarLocation: location } = useReactiveSettings('weather');
  return useWeather({
    topic: showWeather ? location?.placeId : undefined,
    ask: (bypassCache) => forecast({ location, cacheId, bypassCache }),
  });
}
