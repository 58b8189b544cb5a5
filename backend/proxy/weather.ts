// The weather as the app asks for it: temperatures in Kelvin, times in seconds.
import { type Call, json, type Routes } from '../http.ts';
import type { Service } from '../service.ts';
import { callerOf } from './callers.ts';
import { readCoordinates, readCount } from './coordinates.ts';
import { sampleWeather } from './sampleWeather.ts';
import type { Weather, WeatherQuestion, WeatherSource } from './weatherSource.ts';

const MOST_DAYS = 16;
const MOST_HOURS = 15 * 24;

const kelvin = (celsius: number) => Math.round((celsius + 273.15) * 100) / 100;
const skyOf = ({ description, icon }: Weather) => [{ description, icon }];
const mainOf = ({ temp, feelsLike, lowest, highest }: Weather) => ({
  temp: kelvin(temp),
  feels_like: kelvin(feelsLike),
  temp_min: kelvin(lowest),
  temp_max: kelvin(highest),
});
const timeOf = ({ at, chance }: Weather) => ({
  dt: Math.round(at / 1000),
  pop: Math.round(chance * 100) / 100,
});

type Asking = (source: WeatherSource, question: WeatherQuestion, count: number) => Promise<unknown>;

const answerWith = (most: number, asking: Asking) => async (call: Call, service: Service) => {
  const { timeZone } = callerOf(call, service);
  const { searchParams } = call.url;
  const place = readCoordinates(searchParams.get('latitude'), searchParams.get('longitude'));
  const count = readCount(searchParams.get('limit'), most);
  const source = service.weather ?? sampleWeather;
  return json(await asking(source, { ...place, timeZone, now: service.now().getTime() }, count));
};

export const weatherRoutes: Routes = {
  'GET /proxy/weather/current': answerWith(MOST_DAYS, async (source, question) => {
    const weather = await source.current(question);
    return { main: mainOf(weather), weather: skyOf(weather) };
  }),
  'GET /proxy/weather/daily': answerWith(MOST_DAYS, async (source, question, count) => {
    const days = await source.days(question, count);
    return {
      list: days.map((day) => ({
        ...timeOf(day),
        temp: { day: kelvin(day.temp), min: kelvin(day.lowest), max: kelvin(day.highest) },
        feels_like: { day: kelvin(day.feelsLike) },
        weather: skyOf(day),
      })),
    };
  }),
  'GET /proxy/weather/hourly': answerWith(MOST_HOURS, async (source, question, count) => {
    const hours = await source.hours(question, count);
    return { list: hours.map((hour) => ({ ...timeOf(hour), main: mainOf(hour), weather: skyOf(hour) })) };
  }),
};
