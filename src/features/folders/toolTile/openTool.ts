import { canOpenInFolder } from '@/core/navigation/folderScreens';
import { navigationRef } from '@/core/navigation/navigationRef';
import { Analytics } from '@/core/reporting/analytics';
import { getSettingsValue } from '@/core/state/settings';
import type { ToolRecord } from '@/features/tools/toolRecord';
import { getScreenAndParamsByItemType } from '@/features/tools/toolTypes';

/** The place whose weather a widget shows, as far as this device knows it. */
function weatherRouteOf(widgetId: string) {
  const location = getSettingsValue('weather').widgets[widgetId];
  const route =
    location?.latitude && location.longitude
      ? ('PinnedWeatherForecastDetails' as const)
      : ('PinnedWeatherLocationPicker' as const);
  return [route, { widgetId, location }] as const;
}

/** A tool whose screen doesn't exist shows only its preview. */
export function canOpenTool({ __typename: type, id }: ToolRecord): boolean {
  if (type !== 'Widget')
    return Boolean(type) && canOpenInFolder(getScreenAndParamsByItemType(undefined, id, type).screen);
  return navigationRef.getRootState()?.routeNames?.includes(weatherRouteOf(id)[0]) ?? false;
}

/** Opens a tool inside its folder. `beforeOpening` may close the screen that the tile stands on. */
export function openTool(tool: ToolRecord, beforeOpening?: () => void): void {
  const { __typename: type, id, favorite, discussion } = tool;
  if (!type) return;
  beforeOpening?.();
  Analytics.track('tap_pinned_tile', { type, isFavorite: favorite });
  if (type === 'Widget') {
    navigationRef.navigate(...weatherRouteOf(id));
    return;
  }
  const externalChatId = discussion?.externalChatId ?? undefined;
  navigationRef.navigate('Discussion', getScreenAndParamsByItemType(externalChatId, id, type));
}
