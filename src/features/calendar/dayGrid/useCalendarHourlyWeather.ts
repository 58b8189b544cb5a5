import { getCalendarEventKeyFromDate } from '@/core/dates/calendarKeys';
import { startOfLocalDay } from '@/core/dates/floatingTime';
import { useReactiveSettings } from '@/core/state/settings';
import { hourly } from '@/features/weather/forecast';
import type { ForecastMap } from '@/features/weather/forecastRecords';
import { useWeather } from '@/features/weather/useWeather';

const cacheId = 'calendar|DayView|hourly|icons';

/** The day's forecast by hours, as long as the calendar shows the weather. */
export function useCalendarHourlyWeather(viewDate?: Date): ForecastMap | undefined {
  const { showWeather } = useReactiveSettings('calendar');
  const { calendarLocation: location } = useReactiveSettings('weather');
  const day = showWeather && viewDate ? getCalendarEventKeyFromDate(viewDate) : undefined;
  const weather = useWeather({
    topic: day && `${location?.placeId} ${day}`,
    ask: async (bypassCache) =>
      day ? hourly({ viewDate: startOfLocalDay(day), location, cacheId, bypassCache }) : undefined,
  });
  return day ? weather : undefined;
}
