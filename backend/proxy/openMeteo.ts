// Real weather and places from a service that speaks the language of Open-Meteo.
import { fromFloating, HOUR, toFloating } from '../dates/dates.ts';
import { HttpError } from '../http.ts';
import { townWithId } from './towns.ts';
import type { Town, Weather, WeatherQuestion, WeatherSource } from './weatherSource.ts';

type Row = Record<string, unknown>;

/** Without their paths; a key stands among their parameters. */
interface Addresses {
  weather: URL;
  places: URL;
}

const PATIENCE_MS = 10_000;
async function ask(base: URL, path: string, parameters: Row): Promise<Row> {
  const url = new URL(base);
  url.pathname = `${base.pathname.replace(/\/$/, '')}${path}`;
  for (const [name, value] of Object.entries(parameters)) url.searchParams.set(name, String(value));
  try {
    const response = await fetch(url, { signal: AbortSignal.timeout(PATIENCE_MS) });
    if (response.ok) return (await response.json()) as Row;
    console.error(`${base.host} answers with ${response.status}`);
  } catch (error) {
    console.error(`${base.host} can't be asked:`, error);
  }
  throw new HttpError(502, "The weather service doesn't answer");
}

const CONDITIONS: [upTo: number, icon: string, description: string][] = [
  [0, '01', 'clear sky'],
  [1, '02', 'mainly clear'],
  [2, '03', 'partly cloudy'],
  [3, '04', 'overcast'],
  [48, '50', 'fog'],
  [55, '09', 'drizzle'],
  [57, '13', 'freezing drizzle'],
  [65, '10', 'rain'],
  [67, '13', 'freezing rain'],
  [77, '13', 'snow'],
  [82, '09', 'rain showers'],
  [86, '13', 'snow showers'],
  [99, '11', 'thunderstorm'],
];

function skyOf({ weather_code, is_day }: Row) {
  const [, icon, description] = CONDITIONS.find(([upTo]) => Number(weather_code ?? 100) <= upTo) ?? [
    0,
    '04',
    '--',
  ];
  return { description, icon: icon + (is_day === 0 ? 'n' : 'd') };
}

/** The answer has a list for each value. */
function rowsOf(lists: unknown): Row[] {
  const columns = Object.entries((lists ?? {}) as Record<string, unknown[]>);
  const times = columns.find(([name]) => name === 'time')?.[1] ?? [];
  return times.map((_, index) => Object.fromEntries(columns.map(([name, list]) => [name, list[index]])));
}

/** Each value under its own name; what the service doesn't know is null. */
const isKnown = (name: string) => (row: Row) => typeof row[name] === 'number';

const HOURLY = 'temperature_2m,apparent_temperature,weather_code,is_day';

function hourOf(row: Row, at: number): Weather {
  const temp = Number(row.temperature_2m);
  return {
    at,
    temp,
    feelsLike: Number(row.apparent_temperature ?? temp),
    lowest: temp,
    highest: temp,
    chance: Number(row.precipitation_probability ?? 0) / 100,
    ...skyOf(row),
  };
}

const townOf = ({ id, name, admin1, country, latitude, longitude }: Row): Town => ({
  id: String(id),
  name: String(name),
  region: String(admin1 ?? ''),
  country: String(country ?? ''),
  latitude: Number(latitude),
  longitude: Number(longitude),
});

function openMeteo({ weather, places }: Addresses): WeatherSource {
  const forecast = ({ latitude, longitude, timeZone }: WeatherQuestion, parameters: Row) =>
    ask(weather, '/v1/forecast', { latitude, longitude, timezone: timeZone, ...parameters });
  return {
    current: async (question) => {
      const { current, daily } = await forecast(question, {
        current: HOURLY,
        daily: 'temperature_2m_max,temperature_2m_min',
        forecast_days: 1,
      });
      const [today = {}] = rowsOf(daily);
      const hour = hourOf((current ?? {}) as Row, question.now);
      if (Number.isNaN(hour.temp)) throw new HttpError(502, 'The weather service knows no weather');
      return {
        ...hour,
        lowest: Math.min(hour.temp, Number(today.temperature_2m_min ?? hour.temp)),
        highest: Math.max(hour.temp, Number(today.temperature_2m_max ?? hour.temp)),
      };
    },
    days: async (question, count) => {
      const { daily } = await forecast(question, {
        daily:
          'temperature_2m_max,temperature_2m_min,apparent_temperature_max,weather_code,precipitation_probability_max',
        forecast_days: count,
      });
      return rowsOf(daily)
        .filter(isKnown('temperature_2m_max'))
        .map((row) => ({
          at: fromFloating(Date.parse(`${row.time}T12:00Z`), question.timeZone),
          temp: Number(row.temperature_2m_max),
          feelsLike: Number(row.apparent_temperature_max ?? row.temperature_2m_max),
          lowest: Number(row.temperature_2m_min ?? row.temperature_2m_max),
          highest: Number(row.temperature_2m_max),
          chance: Number(row.precipitation_probability_max ?? 0) / 100,
          ...skyOf(row),
        }));
    },
    hours: async (question, count) => {
      // The service counts in hours of UTC, which begin at half past in some zones.
      const fullHour = (at: number) => at - (toFloating(at, question.timeZone) % HOUR);
      const { hourly } = await forecast(question, {
        hourly: `${HOURLY},precipitation_probability`,
        forecast_hours: count + 1,
        timeformat: 'unixtime',
      });
      return rowsOf(hourly)
        .filter(isKnown('temperature_2m'))
        .map((row) => hourOf(row, fullHour(Number(row.time) * 1000)))
        .filter(({ at }) => at >= fullHour(question.now))
        .slice(0, count);
    },
    findTowns: async (text) => {
      if (!text.trim()) return [];
      const { results } = await ask(places, '/v1/search', { name: text.trim(), count: 10, language: 'en' });
      return ((results ?? []) as Row[]).map(townOf);
    },
    townWithId: async (id) => {
      if (!/^\d+$/.test(id)) return townWithId(id);
      const found = await ask(places, '/v1/get', { id, language: 'en' });
      return found.id ? townOf(found) : undefined;
    },
  };
}

const PUBLIC = { weather: 'https://api.open-meteo.com', places: 'https://geocoding-api.open-meteo.com' };

/** Without TARVO_WEATHER nobody outside is asked. */
export function openMeteoFrom({
  TARVO_WEATHER,
  TARVO_PLACES,
  TARVO_WEATHER_KEY,
}: Record<string, string | undefined>): WeatherSource | undefined {
  if (!TARVO_WEATHER) return undefined;
  const own = (address: string) => {
    const url = new URL(address);
    if (TARVO_WEATHER_KEY) url.searchParams.set('apikey', TARVO_WEATHER_KEY);
    return url;
  };
  return openMeteo({
    weather: TARVO_WEATHER === 'open-meteo' ? new URL(PUBLIC.weather) : own(TARVO_WEATHER),
    places: TARVO_PLACES ? own(TARVO_PLACES) : new URL(PUBLIC.places),
  });
}
