import { useEffect } from 'react';
import { getSettingsValue, saveSettingsFields } from '@/core/state/settings';
import { readWidgetPlace } from './widgetPlace';

interface Widget {
  id: string | undefined;
  /** Its place, as the server keeps it. */
  preview: string | null | undefined;
}

/** Whoever in the family chose the place: from now on it is this device's place for the tool, too. */
export function useSaveWeatherMetadata({ id, preview }: Widget): void {
  useEffect(() => {
    const place = readWidgetPlace(preview);
    const { widgets } = getSettingsValue('weather');
    if (!id || !place || JSON.stringify(widgets[id]) === JSON.stringify(place)) return;
    saveSettingsFields('weather', { widgets: { ...widgets, [id]: place } });
  }, [id, preview]);
}
