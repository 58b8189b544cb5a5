import { useState } from 'react';
import { useCloseScreen } from '@/core/navigation/navigationHelpers';
import { getSettingsValue, saveSettingsFields } from '@/core/state/settings';
import type { WeatherLocation } from '@/core/state/settingsDefaults';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import { useEditWidgetMutation } from '@/graphql/operations.generated';
import { geocodeLocationByPlaceId } from './placeRequests';

function savePlace(place: WeatherLocation, widgetId: string | undefined): void {
  const { widgets, previousLocations } = getSettingsValue('weather');
  const isKnown = previousLocations.some(({ placeId }) => placeId === place.placeId);
  saveSettingsFields('weather', {
    ...(widgetId ? { widgets: { ...widgets, [widgetId]: place } } : { calendarLocation: place }),
    previousLocations: isKnown ? previousLocations : [...previousLocations, place],
  });
}

/** Sets the place of a weather tool, for everybody in the folder, or that of this device's calendar. */
export function useSelectPlace(widgetId: string | undefined) {
  const [editWidget] = useEditWidgetMutation();
  const [isSelecting, setIsSelecting] = useState(false);
  const close = useCloseScreen();
  const sayNotSaved = useNotSavedNotice();

  return async (placeId: string): Promise<void> => {
    if (isSelecting) return;
    setIsSelecting(true);
    const place = await geocodeLocationByPlaceId(placeId);
    setIsSelecting(false);
    if (!place) {
      sayNotSaved();
      return;
    }
    savePlace(place, widgetId);
    if (widgetId) {
      const input = { type: 'WeatherForecast' as const, name: place.name, metadata: JSON.stringify(place) };
      editWidget({ variables: { input: { widgetId, input } } }).catch(sayNotSaved);
    }
    close();
  };
}
