// Places by name, by id and by position.
import { type Call, json, type Routes } from '../http.ts';
import type { Service } from '../service.ts';
import { callerOf } from './callers.ts';
import { kilometresBetween, readCoordinates } from './coordinates.ts';
import { familyPlaces } from './familyPlaces.ts';
import { sampleWeather } from './sampleWeather.ts';
import { addressOf, townNear } from './towns.ts';
import type { Coordinates, Town } from './weatherSource.ts';

/** A position is its own id, to about a kilometre: somebody at home is always at the same place. */
const POSITION = /^(-?\d+\.\d\d),(-?\d+\.\d\d)$/;

interface Place extends Coordinates {
  id: string;
  /** Missing far from any known town. */
  town: string | undefined;
  address: string;
}

const placeOf = (town: Town): Place => ({ ...town, town: town.name, address: addressOf(town) });

function placeAt(position: Coordinates): Place {
  const { latitude, longitude } = position;
  const town = townNear(position);
  const [north, east] = [latitude.toFixed(2), longitude.toFixed(2)];
  return {
    latitude,
    longitude,
    id: `${north},${east}`,
    town: town?.name,
    address: town ? addressOf(town) : `${north}, ${east}`,
  };
}

async function placeWithId(id: string, { weather = sampleWeather }: Service): Promise<Place | undefined> {
  const [, latitude, longitude] = POSITION.exec(id) ?? [];
  if (latitude) return placeAt(readCoordinates(latitude, longitude));
  const town = await weather.townWithId(id);
  return town && placeOf(town);
}

const identityOf = ({ id, address, latitude, longitude }: Place) => ({
  place_id: id,
  formatted_address: address,
  geometry: { location: { lat: latitude, lng: longitude } },
});

const inputOf = ({ url }: Call) => url.searchParams.get('input') ?? '';

function readPosition(text: string): Coordinates {
  const [latitude, longitude] = text.split(',');
  return readCoordinates(latitude, longitude);
}

async function findPredictions(call: Call, service: Service) {
  callerOf(call, service);
  const { weather = sampleWeather } = service;
  const towns = await weather.findTowns(inputOf(call));
  const from = call.url.searchParams.get('location');
  if (from) {
    const position = readPosition(from);
    towns.sort((one, other) => kilometresBetween(position, one) - kilometresBetween(position, other));
  }
  return towns.map((town) => ({ place_id: town.id, description: addressOf(town) }));
}

export const placeRoutes: Routes = {
  // The family goes to the same places again and again.
  'GET /proxy/places': async (call, service) => {
    const context = service.contextFor(callerOf(call, service), call.baseUrl);
    const familyRows = familyPlaces(context, inputOf(call)).map((description) => ({ description }));
    return json({ predictions: [...familyRows, ...(await findPredictions(call, service))] });
  },
  'GET /proxy/places/regions': async (call, service) =>
    json({ predictions: await findPredictions(call, service) }),
  'GET /proxy/places/geocode': async (call, service) => {
    callerOf(call, service);
    const place = await placeWithId(inputOf(call), service);
    return json(place ? { result: { ...identityOf(place), name: place.town ?? place.address } } : {});
  },
  'GET /proxy/places/reverse-geocode': (call, service) => {
    callerOf(call, service);
    const place = placeAt(readPosition(inputOf(call)));
    const parts = place.town ? [{ types: ['locality', 'political'], long_name: place.town }] : [];
    return json({ results: [{ ...identityOf(place), address_components: parts }] });
  },
};
