import type { RouteName } from './routes';

/**
 * What the folder's stack has for its tools. Sheets outside any folder offer only what can be opened there, and that
 * stack can't be asked before a folder is open.
 */
const FOLDER_SCREENS: readonly RouteName[] = ['TodoList', 'CheckList', 'ShoppingList'];

export const canOpenInFolder = (screen: string): boolean =>
  (FOLDER_SCREENS as readonly string[]).includes(screen);
