import { canOpenInFolder } from '@/core/navigation/folderScreens';
import { navigationRef } from '@/core/navigation/navigationRef';
import { Analytics } from '@/core/reporting/analytics';
import { getSettingsValue } from '@/core/state/settings';
import type { ToolRecord, WeatherPreview } from '@/features/tools/toolRecord';
import { getScreenAndParamsByItemType } from '@/features/tools/toolTypes';
import { readWidgetPlace } from '@/features/weather/widgetPlace';

/** To the weather of a tool's place or, without one, to the choice of it. */
function weatherRouteOf(tool: ToolRecord) {
  const { id: widgetId, preview } = tool as WeatherPreview;
  const location = readWidgetPlace(preview) ?? getSettingsValue('weather').widgets[widgetId];
  const route =
    location?.latitude && location.longitude
      ? ('PinnedWeatherForecastDetails' as const)
      : ('PinnedWeatherLocationPicker' as const);
  return [route, { widgetId, location }] as const;
}

/** A tool whose screen doesn't exist shows only its preview. */
export function canOpenTool(tool: ToolRecord): boolean {
  const { __typename: type, id } = tool;
  if (type !== 'Widget')
    return Boolean(type) && canOpenInFolder(getScreenAndParamsByItemType(undefined, id, type).screen);
  return navigationRef.getRootState()?.routeNames?.includes(weatherRouteOf(tool)[0]) ?? false;
}

/** Opens a tool inside its folder. `beforeOpening` may close the screen that the tile stands on. */
export function openTool(tool: ToolRecord, beforeOpening?: () => void): void {
  const { __typename: type, id, favorite, discussion } = tool;
  if (!type) return;
  beforeOpening?.();
  Analytics.track('tap_pinned_tile', { type, isFavorite: favorite });
  if (type === 'Widget') {
    navigationRef.navigate(...weatherRouteOf(tool));
    return;
  }
  const externalChatId = discussion?.externalChatId ?? undefined;
  navigationRef.navigate('Discussion', getScreenAndParamsByItemType(externalChatId, id, type));
}
