import { canOpenInFolder } from '@/core/navigation/folderScreens';
import { getScreenAndParamsByItemType } from '@/features/tools/toolTypes';
import type { ToolChoice } from './useCreateTool';

interface CatalogueEntry {
  id: ToolChoice;
  name: string;
}

const CATALOGUE: readonly CatalogueEntry[] = [
  { id: 'EventList', name: 'Event list' },
  { id: 'TaskList', name: 'To-do list' },
  { id: 'ShoppingList', name: 'Shopping list' },
  { id: 'CheckList', name: 'Checklist' },
  { id: 'Note', name: 'Note' },
  { id: 'MealPlan', name: 'Meal plan' },
  { id: 'RecipeCollection', name: 'Recipe box' },
  { id: 'ExpenseList', name: 'Expense sheet' },
  { id: 'WeatherForecast', name: 'Weather' },
];

export const canMakeTool = (tool: ToolChoice): boolean =>
  canOpenInFolder(getScreenAndParamsByItemType(undefined, '', tool).screen);

/** The tools that can be made, in the order in which they are offered. */
export const getTools = () => CATALOGUE.filter(({ id }) => canMakeTool(id));
