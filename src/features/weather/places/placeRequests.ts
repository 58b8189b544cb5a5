import { PROXY_HOST } from '@/core/config/constants';
import { authenticatedFetch } from '@/core/data/authenticatedFetch';
import { sendError } from '@/core/reporting/crashReporter';
import type { WeatherLocation } from '@/core/state/settingsDefaults';

export interface DevicePosition {
  coords: { latitude: number; longitude: number };
}

export interface Prediction {
  place_id: string;
  description: string;
}

interface PlaceAnswer {
  place_id: string;
  formatted_address: string;
  geometry: { location: { lat: number; lng: number } };
}

interface PlaceAtPosition extends PlaceAnswer {
  address_components: { types: string[]; long_name: string }[];
}

async function request<Answer>(path: string, input: string): Promise<Answer> {
  const response = await authenticatedFetch(`${PROXY_HOST}/places/${path}?input=${input}`);
  if (!response.ok) throw new Error(`[${response.status}] ${response.statusText}`);
  return (await response.json()) as Answer;
}

function giveUp(error: unknown): undefined {
  console.warn('No place', error);
  sendError(error);
}

const locationOf = (name: string, place: PlaceAnswer): WeatherLocation => ({
  placeId: place.place_id,
  name,
  description: place.formatted_address,
  latitude: place.geometry.location.lat,
  longitude: place.geometry.location.lng,
});

export async function findLocation(text: string): Promise<Prediction[] | undefined> {
  try {
    return (await request<{ predictions: Prediction[] }>('regions', encodeURIComponent(text))).predictions;
  } catch (error) {
    return giveUp(error);
  }
}

export async function geocodeLocationByPlaceId(placeId: string): Promise<WeatherLocation | undefined> {
  try {
    const { result } = await request<{ result?: PlaceAnswer & { name: string } }>(
      'geocode',
      encodeURIComponent(placeId),
    );
    return result && locationOf(result.name, result);
  } catch (error) {
    return giveUp(error);
  }
}

export async function geocodeLocationByLatLong(
  position: DevicePosition | undefined,
): Promise<WeatherLocation | undefined> {
  try {
    if (!position) throw new Error('no location provided.');
    const { latitude, longitude } = position.coords;
    const { results } = await request<{ results: PlaceAtPosition[] }>(
      'reverse-geocode',
      `${latitude},${longitude}`,
    );
    const [place] = results;
    if (!place) throw new Error('There is no place at this position');
    const town = place.address_components.find(({ types }) => types.includes('political'));
    return locationOf(town?.long_name ?? place.formatted_address, place);
  } catch (error) {
    console.warn('No place at this position', error);
    return undefined;
  }
}
