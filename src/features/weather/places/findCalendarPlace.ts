import { getSettingsValue, saveSettingsFields } from '@/core/state/settings';
import { wait } from '@/core/timing/wait';
import { type DevicePosition, geocodeLocationByLatLong } from './placeRequests';

/** A browser may wait for ever for somebody to allow the look-up. */
const PATIENCE_MS = 15_000;

let running: Promise<void> | undefined;

/** Sets the calendar's place to where the device is. All rows that ask meanwhile share one look-up. */
export function findCalendarPlace(getPosition: () => Promise<DevicePosition | undefined>): Promise<void> {
  running ??= lookUp(getPosition).finally(() => {
    running = undefined;
  });
  return running;
}

async function lookUp(getPosition: () => Promise<DevicePosition | undefined>): Promise<void> {
  try {
    const position = await Promise.race([getPosition(), wait(PATIENCE_MS)]);
    const place = position && (await geocodeLocationByLatLong(position));
    // Somebody may have chosen one meanwhile.
    if (place && !getSettingsValue('weather').calendarLocation)
      saveSettingsFields('weather', { calendarLocation: place });
  } catch (error) {
    console.warn('The device does not know where it is', error);
  }
}
