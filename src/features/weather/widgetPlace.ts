import type { WeatherLocation } from '@/core/state/settingsDefaults';

/** The place that a weather tool keeps as text on the server. */
export function readWidgetPlace(metadata: string | null | undefined): WeatherLocation | undefined {
  if (!metadata) return undefined;
  try {
    const place: Partial<WeatherLocation> | null = JSON.parse(metadata);
    const isPlace =
      typeof place?.placeId === 'string' &&
      typeof place.name === 'string' &&
      typeof place.latitude === 'number' &&
      typeof place.longitude === 'number';
    return isPlace ? (place as WeatherLocation) : undefined;
  } catch {
    return undefined;
  }
}
