// The records that screens show, made from the answers of the weather requests.
import { addDays, differenceInCalendarDays, endOfWeek, startOfWeek, subDays } from 'date-fns';
import { getCalendarEventKeyFromDate, getCalendarHourKeyFromDateAndIndex } from '@/core/dates/calendarKeys';
import { getSettingsValue } from '@/core/state/settings';
import { convertTemperatureUnits, type TemperatureUnit } from './temperature';

/** The weather of a moment or a day, in whole degrees of one unit. */
export interface WeatherForecast {
  temp: number;
  feelsLike: number;
  minTemp: number;
  maxTemp: number;
  temperatureUnit: 'C' | 'F';
  description: string;
  icon: string;
  /** How likely rain or snow is, in percent. */
  pop: number;
}

/** By day ("2027-05-12") or by hour ("2027-05-12 14:00:00"), with a stand-by under "default". */
export type ForecastMap = Record<string, WeatherForecast>;

interface Condition {
  description: string;
  icon: string;
}

interface Measured {
  main: { temp: number; feels_like: number; temp_min: number; temp_max: number };
  weather: Condition[];
}

/** Kelvin, and seconds since 1970. */
export type CurrentAnswer = Partial<Measured>;
export type HourAnswer = Measured & { dt: number; pop: number };
export interface DayAnswer {
  dt: number;
  temp: { day: number; min: number; max: number };
  feels_like: { day: number };
  weather: Condition[];
  pop: number;
}

export const DEFAULT_WEATHER_FORECAST: WeatherForecast = {
  temp: 0,
  feelsLike: 0,
  minTemp: 0,
  maxTemp: 0,
  temperatureUnit: 'F',
  description: '--',
  icon: '50d',
  pop: 0,
};

type Temperatures = Pick<WeatherForecast, 'temp' | 'feelsLike' | 'minTemp' | 'maxTemp'>;

function convert(from: TemperatureUnit, temperatures: Temperatures) {
  const { temperatureUnit = 'F' } = getSettingsValue('weather');
  const read = (input: number) => convertTemperatureUnits({ from, to: temperatureUnit, input, precision: 0 });
  return {
    temp: read(temperatures.temp),
    feelsLike: read(temperatures.feelsLike),
    minTemp: read(temperatures.minTemp),
    maxTemp: read(temperatures.maxTemp),
    temperatureUnit,
  };
}

export const calculateNewTemperatureUnits = (forecast: WeatherForecast): WeatherForecast =>
  forecast.temperatureUnit === getSettingsValue('weather').temperatureUnit
    ? forecast
    : { ...forecast, ...convert(forecast.temperatureUnit, forecast) };

function conditionOf([condition]: Condition[]): Condition {
  if (!condition) throw new Error('The weather has no condition');
  return { description: condition.description, icon: condition.icon };
}

const measured = ({ main }: Measured) =>
  convert('K', {
    temp: main.temp,
    feelsLike: main.feels_like,
    minTemp: main.temp_min,
    maxTemp: main.temp_max,
  });

const percent = (probability: number) => Math.round(probability * 100);

export function translateApiCurrentForecastToWeatherForecast(
  answer: CurrentAnswer | null | undefined,
): WeatherForecast {
  if (!answer?.weather) return DEFAULT_WEATHER_FORECAST;
  const current = answer as Measured;
  return { ...measured(current), ...conditionOf(current.weather), pop: 0 };
}

const dateOf = ({ dt }: { dt: number }) => new Date(dt * 1000);

const placeholder = (date: Date): DayAnswer => ({
  dt: date.getTime() / 1000,
  temp: { day: 0, min: 0, max: 0 },
  feels_like: { day: 0 },
  weather: [{ description: '--', icon: 'nodata' }],
  pop: 0,
});

/** The days of the first and the last week that the answer doesn't cover. */
function fillWeekViewWithDefaultForecast(list: readonly DayAnswer[]): DayAnswer[] {
  const [firstDay, lastDay] = [list[0], list.at(-1)];
  if (!firstDay || !lastDay) throw new Error('The forecast has no days');
  const { weekStartsOn } = getSettingsValue('calendar');
  const [first, last] = [dateOf(firstDay), dateOf(lastDay)];
  const before = differenceInCalendarDays(first, startOfWeek(first, { weekStartsOn }));
  const after = differenceInCalendarDays(endOfWeek(last, { weekStartsOn }), last);
  return [
    ...Array.from({ length: before }, (_, index) => placeholder(subDays(first, index + 1))),
    ...list,
    ...Array.from({ length: after }, (_, index) => placeholder(addDays(last, index + 1))),
  ];
}

export function translateApiDailyForecastToWeatherForecast(
  list: readonly DayAnswer[] | undefined,
  fillWeekView = true,
): ForecastMap {
  const map: ForecastMap = { default: DEFAULT_WEATHER_FORECAST };
  if (!list) return map;
  for (const day of fillWeekView ? fillWeekViewWithDefaultForecast(list) : list)
    map[getCalendarEventKeyFromDate(dateOf(day))] = {
      ...convert('K', {
        temp: day.temp.day,
        feelsLike: day.feels_like.day,
        minTemp: day.temp.min,
        maxTemp: day.temp.max,
      }),
      ...conditionOf(day.weather),
      pop: percent(day.pop),
    };
  return map;
}

export function translateApiHourlyForecastToWeatherForecast(
  list: readonly HourAnswer[] | undefined,
): ForecastMap | undefined {
  if (!list) return undefined;
  const map: ForecastMap = { default: DEFAULT_WEATHER_FORECAST };
  for (const hour of list)
    map[getCalendarHourKeyFromDateAndIndex(dateOf(hour))] = {
      ...measured(hour),
      ...conditionOf(hour.weather),
      pop: percent(hour.pop),
    };
  return map;
}
