import { addDays, isToday, startOfDay } from 'date-fns';
import { PROXY_HOST } from '@/core/config/constants';
import { authenticatedFetch } from '@/core/data/authenticatedFetch';
import { getCalendarEventKeyFromDate } from '@/core/dates/calendarKeys';
import { sendError } from '@/core/reporting/crashReporter';
import { getSettingsValue } from '@/core/state/settings';
import type { WeatherLocation } from '@/core/state/settingsDefaults';
import {
  type CurrentAnswer,
  type DayAnswer,
  DEFAULT_WEATHER_FORECAST,
  type ForecastMap,
  type HourAnswer,
  translateApiCurrentForecastToWeatherForecast,
  translateApiDailyForecastToWeatherForecast,
  translateApiHourlyForecastToWeatherForecast,
  type WeatherForecast,
} from './forecastRecords';
import { cacheData, getCachedData } from './weatherCache';

const HOURLY_DAYS = 4;

interface Question {
  /** The calendar's place when left out. */
  location?: WeatherLocation | undefined;
  /** Keeps the answers of different views apart. */
  cacheId?: string;
  /** Asks anew even if the cache has an answer. */
  bypassCache?: boolean;
}

interface DailyQuestion extends Question {
  viewDate?: Date | undefined;
  numberOfDays?: number;
  /** Completes the first and the last week with days that have no data. */
  fillWeekView?: boolean;
}

interface HourlyQuestion extends Question {
  viewDate: Date;
  numberOfHours?: number;
}

const placeFor = ({ location }: Question) => location ?? getSettingsValue('weather').calendarLocation;

async function request<Answer>(
  kind: 'current' | 'daily' | 'hourly',
  { latitude, longitude }: WeatherLocation,
  limit: number,
): Promise<Answer> {
  const query = `latitude=${latitude}&longitude=${longitude}&limit=${limit}`;
  const response = await authenticatedFetch(`${PROXY_HOST}/weather/${kind}?${query}`);
  if (!response.ok) throw new Error(`[${response.status}] ${response.statusText}`);
  return (await response.json()) as Answer;
}

function giveUp(error: unknown): undefined {
  console.warn('No weather', error);
  sendError(error);
}

/** The weather now or of another day; without a day, that of all days to come. Nothing when it can't be had. */
export function forecast(question: DailyQuestion & { viewDate: Date }): Promise<WeatherForecast | undefined>;
export function forecast(
  question: DailyQuestion & { viewDate?: undefined },
): Promise<ForecastMap | undefined>;
export async function forecast(question: DailyQuestion): Promise<WeatherForecast | ForecastMap | undefined> {
  const { viewDate, numberOfDays = 16, fillWeekView = true, cacheId, bypassCache } = question;
  const location = placeFor(question);
  if (!location) return undefined;
  const key = { placeId: location.placeId, cacheId };
  const type = viewDate ? 'forecast' : 'list';
  const cached = bypassCache ? undefined : getCachedData({ ...key, type });
  if (cached) return cached;
  try {
    if (viewDate && isToday(viewDate)) {
      const answer = await request<CurrentAnswer>('current', location, numberOfDays);
      const data = translateApiCurrentForecastToWeatherForecast(answer);
      cacheData({ ...key, type: 'forecast', data });
      return data;
    }
    const { list } = await request<{ list: DayAnswer[] }>('daily', location, numberOfDays);
    const known = list.filter(({ temp }) => temp.day !== 0);
    const days = translateApiDailyForecastToWeatherForecast(known, fillWeekView);
    if (!viewDate) {
      cacheData({ ...key, type: 'list', data: days });
      return days;
    }
    const day = days[getCalendarEventKeyFromDate(viewDate)];
    if (day) cacheData({ ...key, type: 'forecast', data: day });
    return day ?? DEFAULT_WEATHER_FORECAST;
  } catch (error) {
    return giveUp(error);
  }
}

/** The weather by hours, known for today and the four days after it. */
export async function hourly(question: HourlyQuestion): Promise<ForecastMap | undefined> {
  const { viewDate, numberOfHours = 96, cacheId, bypassCache } = question;
  const today = startOfDay(new Date());
  if (viewDate < today || viewDate > addDays(today, HOURLY_DAYS)) return undefined;
  const location = placeFor(question);
  if (!location) return undefined;
  const key = { placeId: location.placeId, cacheId, type: 'list' as const };
  const cached = bypassCache ? undefined : getCachedData(key);
  if (cached) return cached;
  try {
    const { list } = await request<{ list?: HourAnswer[] }>('hourly', location, numberOfHours);
    const data = translateApiHourlyForecastToWeatherForecast(list);
    if (data) cacheData({ ...key, data });
    return data;
  } catch (error) {
    return giveUp(error);
  }
}
