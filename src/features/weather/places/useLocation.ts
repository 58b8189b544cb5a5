import { getCurrentPositionAsync, requestForegroundPermissionsAsync } from 'expo-location';
import { useState } from 'react';
import type { WeatherLocation } from '@/core/state/settingsDefaults';
import {
  type DevicePosition,
  findLocation,
  geocodeLocationByLatLong,
  geocodeLocationByPlaceId,
} from './placeRequests';

/** Where the device is and which places there are. What was found last is kept for as long as the screen is open. */
export function useLocation() {
  const [location, setLocation] = useState<DevicePosition>();
  const [weatherLocation, setWeatherLocation] = useState<WeatherLocation>();

  const [operations] = useState(() => {
    let position: DevicePosition | undefined;
    let place: WeatherLocation | undefined;

    /** Nothing when the user refuses. Fails when the device doesn't know. */
    async function getDeviceLocation(reuse = false): Promise<DevicePosition | undefined> {
      if (reuse && position) return position;
      const { granted } = await requestForegroundPermissionsAsync();
      if (!granted) return undefined;
      position = await getCurrentPositionAsync();
      setLocation(position);
      return position;
    }

    async function getDeviceWeatherLocation(reuse = false): Promise<WeatherLocation | undefined> {
      if (reuse && place) return place;
      place = await geocodeLocationByLatLong(await getDeviceLocation(true));
      setWeatherLocation(place);
      return place;
    }

    return { getDeviceLocation, getDeviceWeatherLocation };
  });

  return {
    ...operations,
    findLocation,
    geocodeLocationByPlaceId,
    geocodeLocationByLatLong,
    location,
    weatherLocation,
  };
}
