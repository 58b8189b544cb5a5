import { useRef, useState } from 'react';
import { PROXY_HOST } from '@/core/config/constants';
import { authenticatedFetch } from '@/core/data/authenticatedFetch';
import { sendError } from '@/core/reporting/crashReporter';

interface Position {
  coords: { latitude: number; longitude: number };
}

interface PlacesAnswer {
  predictions: { description: string }[];
}

const SEARCH_RADIUS_METRES = 30_000;

async function findPlaces(input: string, position: Position | undefined): Promise<string[]> {
  const query = [`input=${encodeURIComponent(input)}`];
  if (position) {
    const { latitude, longitude } = position.coords;
    query.push(`location=${encodeURIComponent(`${latitude},${longitude}`)}`);
  }
  query.push(`radius=${SEARCH_RADIUS_METRES}`);
  const response = await authenticatedFetch(`${PROXY_HOST}/places?${query.join('&')}`);
  if (!response.ok) throw new Error(`[${response.status}] ${response.statusText}`);
  const { predictions } = (await response.json()) as PlacesAnswer;
  return predictions.map(({ description }) => description);
}

/** Places by what was typed, which may itself be one: "Grandma's garden". */
export function usePlacesApi() {
  const [places, setPlaces] = useState<string[]>([]);
  const latest = useRef(0);

  const requestPlacesApi = async (input: string, position: Position | undefined) => {
    latest.current += 1;
    const own = latest.current;
    try {
      const found = await findPlaces(input, position);
      if (own === latest.current) setPlaces([...new Set([input, ...found])]);
    } catch (error) {
      sendError(error);
    }
  };
  const clearPlaces = () => {
    latest.current += 1;
    setPlaces([]);
  };
  return { places, requestPlacesApi, clearPlaces };
}
