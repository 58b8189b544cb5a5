import type { RouteName } from './routes';

/**
 * What the folder's stack has for its tools, and how it opens: the stack asks for a component for each. Sheets outside
 * any folder offer only what stands here.
 */
export const FOLDER_SCREENS = {
  TodoList: 'page',
  CheckList: 'page',
  ShoppingList: 'page',
  Note: 'page',
  EventsList: 'page',
  ExpenseTracker: 'page',
  MealPlan: 'page',
  RecipeCollection: 'page',
  WeatherLocationPicker: 'modal',
  GenerateAIPrompt: 'modal',
} as const satisfies Partial<Record<RouteName, 'page' | 'modal'>>;

export type FolderScreen = keyof typeof FOLDER_SCREENS;

export const canOpenInFolder = (screen: string): boolean => screen in FOLDER_SCREENS;
