const LABELS: Record<string, string> = {
  CheckList: 'Checklist',
  EventList: 'Event list',
  ExpenseList: 'Expenses',
  Folder: 'Folder',
  MealPlan: 'Meal plan',
  Note: 'Note',
  RecipeCollection: 'Recipe box',
  ShoppingList: 'Shopping list',
  Subfolder: 'Subfolder',
  TaskList: 'To-do list',
  WeatherForecast: 'Weather forecast',
  Widget: 'Weather forecast',
};

/** What people call a kind of tool. */
export const getReadableToolType = (type: string | null | undefined) => LABELS[type ?? ''] ?? 'Tool';
