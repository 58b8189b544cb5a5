import type { GlyphName } from '@/design/icons/Icon';
import type { ListTypeEnum } from '@/graphql/operations.generated';

interface ToolType {
  icon: GlyphName;
  screen: string;
}

const TOOL_TYPES: Readonly<Record<string, ToolType>> = {
  TaskList: { icon: 'ListCheck', screen: 'TodoList' },
  CheckList: { icon: 'ListCheck', screen: 'CheckList' },
  ShoppingList: { icon: 'ListCheck', screen: 'ShoppingList' },
  EventList: { icon: 'Calendar', screen: 'EventsList' },
  ExpenseList: { icon: 'CoinStack', screen: 'ExpenseTracker' },
  MealPlan: { icon: 'MealPlan', screen: 'MealPlan' },
  RecipeCollection: { icon: 'RecipeBook', screen: 'RecipeCollection' },
  Note: { icon: 'NoteSquare', screen: 'Note' },
  WeatherForecast: { icon: 'RainCloud', screen: 'WeatherLocationPicker' },
  Widget: { icon: 'RainCloud', screen: 'Folder' },
  Folder: { icon: 'ListCheck', screen: 'Folder' },
  Subfolder: { icon: 'ListCheck', screen: 'Folder' },
};
const ANY_TOOL: ToolType = { icon: 'ListCheck', screen: 'Folder' };

const RECORD_ICONS: Readonly<Record<string, GlyphName>> = {
  Discussion: 'FolderOutline',
  Tasks: 'CheckCircle',
  TaskSchedule: 'CheckCircle',
  DailyPlanItem: 'CalendarEvent',
  UserFamilyDuty: 'CalendarEvent',
  RecipeListItem: 'CerealBowl',
};

const toolType = (type: string | null | undefined) => TOOL_TYPES[type ?? ''] ?? ANY_TOOL;

/** Also for what is no tool: folders, to-dos, events, recipes. The item of a list needs the kind of its list. */
export function getIconNameByToolType(type: string | null | undefined, listType?: ListTypeEnum): GlyphName {
  if (type === 'ListItem' && listType === 'MealPlan') return 'ForkAndSpoon';
  return RECORD_ICONS[type ?? ''] ?? toolType(type).icon;
}

/** The screen of the folder stack that opens a tool. */
export function getScreenAndParamsByItemType(
  externalChatId: string | null | undefined,
  id: string,
  type: string | null | undefined,
): { screen: string; params: Record<string, unknown> } {
  const { screen } = toolType(type);
  if (screen === 'WeatherLocationPicker') return { screen, params: { widgetId: id } };
  if (screen === 'Folder') return { screen, params: { externalChatId } };
  return { screen, params: { [screen === 'Note' ? 'id' : 'listId']: id, externalChatId } };
}
