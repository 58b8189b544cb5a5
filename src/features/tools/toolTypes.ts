import { toolKindOf } from '@/core/config/toolKinds';
import type { FolderScreen } from '@/core/navigation/folderScreens';
import type { NestedScreen } from '@/core/navigation/routes';
import type { GlyphName } from '@/design/icons/Icon';
import type { ListTypeEnum } from '@/graphql/operations.generated';

const RECORD_ICONS: Readonly<Record<string, GlyphName>> = {
  Discussion: 'FolderOutline',
  Tasks: 'CheckCircle',
  TaskSchedule: 'CheckCircle',
  DailyPlanItem: 'CalendarEvent',
  UserFamilyDuty: 'CalendarEvent',
  RecipeListItem: 'CerealBowl',
  Widget: 'RainCloud',
};

/** Also for what is no tool: folders, to-dos, events, recipes. The item of a list needs the kind of its list. */
export function getIconNameByToolType(type: string | null | undefined, listType?: ListTypeEnum): GlyphName {
  if (type === 'ListItem' && listType === 'MealPlan') return 'ForkAndSpoon';
  return RECORD_ICONS[type ?? ''] ?? toolKindOf(type)?.icon ?? 'ListCheck';
}

export type ToolScreen = NestedScreen<FolderScreen | 'Folder'>;

/** The screen of the folder stack that opens a tool. */
export function getScreenAndParamsByItemType(
  externalChatId: string | null | undefined,
  id: string,
  type: string | null | undefined,
): ToolScreen {
  const place = { externalChatId: externalChatId ?? undefined };
  const screen = toolKindOf(type)?.screen ?? 'Folder';
  if (screen === 'WeatherLocationPicker') return { screen, params: { widgetId: id } };
  if (screen === 'Folder') return { screen, params: place };
  if (screen === 'Note') return { screen, params: { id, ...place } };
  return { screen, params: { listId: id, ...place } };
}
