/** Addresses without their paths; a key stands among their parameters. */
export interface OpenMeteo {
  weather: URL;
  places: URL;
}

const PUBLIC = { weather: 'https://api.open-meteo.com', places: 'https://geocoding-api.open-meteo.com' };

/** Without TARVO_WEATHER nobody outside is asked. */
export function openMeteoFrom({
  TARVO_WEATHER,
  TARVO_PLACES,
  TARVO_WEATHER_KEY,
}: Record<string, string | undefined>): OpenMeteo | undefined {
  if (!TARVO_WEATHER) return undefined;
  const own = (address: string) => {
    const url = new URL(address);
    if (TARVO_WEATHER_KEY) url.searchParams.set('apikey', TARVO_WEATHER_KEY);
    return url;
  };
  return {
    weather: TARVO_WEATHER === 'open-meteo' ? new URL(PUBLIC.weather) : own(TARVO_WEATHER),
    places: TARVO_PLACES ? own(TARVO_PLACES) : new URL(PUBLIC.places),
  };
}
