import { addDays } from 'date-fns';
import { startOfLocalDay } from '@/core/dates/floatingTime';
import { isWithinInterval } from '@/core/dates/intervals';
import { useReactiveSettings } from '@/core/state/settings';
import { useToday } from '@/core/state/useToday';

const DAYS_KNOWN = 15;

/** For which days the calendar shows the weather. */
export function useShowWeatherForecast() {
  const { showWeather } = useReactiveSettings('calendar');
  const today = startOfLocalDay(useToday());
  const known = { start: today, end: addDays(today, DAYS_KNOWN) };
  return {
    showWeatherSettings: showWeather,
    showWeatherForDate: (date: Date): boolean => showWeather && isWithinInterval(date, known),
  };
}
