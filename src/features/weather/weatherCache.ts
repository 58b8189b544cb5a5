// Answers serve for a quarter of an hour, in whichever unit is chosen by then.
import { calculateNewTemperatureUnits, type ForecastMap, type WeatherForecast } from './forecastRecords';

export const LIFETIME_MS = 15 * 60 * 1000;

interface Kinds {
  forecast: WeatherForecast;
  list: ForecastMap;
}

interface CacheKey<Kind extends keyof Kinds> {
  placeId?: string | undefined;
  cacheId?: string | undefined;
  type: Kind;
}

const entries = new Map<string, { data: WeatherForecast | ForecastMap; expires: number }>();

const buildCacheKey = ({ placeId, cacheId, type }: CacheKey<keyof Kinds>): string =>
  [placeId, cacheId, type].filter(Boolean).join('|');

export function getCachedData<Kind extends keyof Kinds>(key: CacheKey<Kind>): Kinds[Kind] | undefined {
  const entry = entries.get(buildCacheKey(key));
  if (!entry || entry.expires < Date.now()) return undefined;
  const converted =
    key.type === 'forecast'
      ? calculateNewTemperatureUnits(entry.data as WeatherForecast)
      : Object.fromEntries(
          Object.entries(entry.data as ForecastMap).map(([time, forecast]) => [
            time,
            calculateNewTemperatureUnits(forecast),
          ]),
        );
  return converted as Kinds[Kind];
}

export function cacheData<Kind extends keyof Kinds>({
  data,
  ...key
}: CacheKey<Kind> & { data: Kinds[Kind] }): void {
  entries.set(buildCacheKey(key), { data, expires: Date.now() + LIFETIME_MS });
}
