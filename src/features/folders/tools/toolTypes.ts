import type { ListTypeEnum } from '@/graphql/operations.generated';
import type { GlyphName } from '@/shared/components/icons/Icon';

interface ToolType {
  name: string;
  icon: GlyphName;
  screen: string;
}

const TOOL_TYPES: Readonly<Record<string, ToolType>> = {
  TaskList: { name: 'To-do list', icon: 'ListCheck', screen: 'TodoList' },
  CheckList: { name: 'Checklist', icon: 'ListCheck', screen: 'CheckList' },
  ShoppingList: { name: 'Shopping list', icon: 'ListCheck', screen: 'ShoppingList' },
  EventList: { name: 'Event list', icon: 'Calendar', screen: 'EventsList' },
  ExpenseList: { name: 'Expenses', icon: 'CoinStack', screen: 'ExpenseTracker' },
  MealPlan: { name: 'Meal plan', icon: 'MealPlan', screen: 'MealPlan' },
  RecipeCollection: { name: 'Recipe box', icon: 'RecipeBook', screen: 'RecipeCollection' },
  Note: { name: 'Note', icon: 'NoteSquare', screen: 'Note' },
  WeatherForecast: { name: 'Weather forecast', icon: 'RainCloud', screen: 'WeatherLocationPicker' },
  Widget: { name: 'Weather forecast', icon: 'RainCloud', screen: 'Folder' },
  Folder: { name: 'Folder', icon: 'ListCheck', screen: 'Folder' },
  Subfolder: { name: 'Subfolder', icon: 'ListCheck', screen: 'Folder' },
};
const ANY_TOOL: ToolType = { name: 'Tool', icon: 'ListCheck', screen: 'Folder' };

const RECORD_ICONS: Readonly<Record<string, GlyphName>> = {
  Discussion: 'FolderOutline',
  Tasks: 'CheckCircle',
  TaskSchedule: 'CheckCircle',
  DailyPlanItem: 'CalendarEvent',
  UserFamilyDuty: 'CalendarEvent',
  RecipeListItem: 'CerealBowl',
};

const toolType = (type: string | null | undefined) => TOOL_TYPES[type ?? ''] ?? ANY_TOOL;

export const getReadableToolType = (type: string | null | undefined): string => toolType(type).name;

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
