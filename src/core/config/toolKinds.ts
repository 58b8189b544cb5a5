import type { ListTypeEnum } from '@/graphql/operations.generated';

/** What people can put into a folder. */
export type ToolKind = ListTypeEnum | 'Note' | 'WeatherForecast';

interface ToolTexts {
  /** What people call it. */
  name: string;
  icon: string;
  /** In the stack of its folder. */
  screen: string;
  /** Where a new one is chosen. */
  newName: string;
  /** Under the name of an open list; none where the header shows it. */
  listLabel: string | null;
  /** Over what a search has found, with records of other kinds. */
  results: { label: string; icon: string; others: readonly string[] } | null;
}

/** In the order in which they are offered. The places differ in their words and icons on purpose. */
export const TOOL_KINDS = {
  EventList: {
    name: 'Event list',
    icon: 'Calendar',
    screen: 'EventsList',
    newName: 'Event list',
    listLabel: 'Event list',
    results: { label: 'Events', icon: 'CalendarEvent', others: ['DailyPlanItem', 'UserFamilyDuty'] },
  },
  TaskList: {
    name: 'To-do list',
    icon: 'ListCheck',
    screen: 'TodoList',
    newName: 'To-do list',
    listLabel: 'To-do list',
    results: { label: 'To-do lists', icon: 'CheckCircle', others: ['TaskSchedule', 'Tasks'] },
  },
  ShoppingList: {
    name: 'Shopping list',
    icon: 'ListCheck',
    screen: 'ShoppingList',
    newName: 'Shopping list',
    listLabel: 'Shopping List',
    results: { label: 'Shopping lists', icon: 'ListCheck', others: [] },
  },
  CheckList: {
    name: 'Checklist',
    icon: 'ListCheck',
    screen: 'CheckList',
    newName: 'Checklist',
    listLabel: 'Checklist',
    results: { label: 'Checklists', icon: 'ListCheck', others: [] },
  },
  Note: {
    name: 'Note',
    icon: 'NoteSquare',
    screen: 'Note',
    newName: 'Note',
    listLabel: null,
    results: { label: 'Notes', icon: 'NoteSquare', others: [] },
  },
  MealPlan: {
    name: 'Meal plan',
    icon: 'MealPlan',
    screen: 'MealPlan',
    newName: 'Meal plan',
    listLabel: null,
    results: { label: 'Meals', icon: 'MealPlan', others: [] },
  },
  RecipeCollection: {
    name: 'Recipe box',
    icon: 'RecipeBook',
    screen: 'RecipeCollection',
    newName: 'Recipe box',
    listLabel: null,
    results: { label: 'Recipes', icon: 'RecipeBook', others: ['RecipeListItem'] },
  },
  ExpenseList: {
    name: 'Expenses',
    icon: 'CoinStack',
    screen: 'ExpenseTracker',
    newName: 'Expense sheet',
    listLabel: null,
    results: { label: 'Expenses', icon: 'CoinStack', others: [] },
  },
  WeatherForecast: {
    name: 'Weather forecast',
    icon: 'RainCloud',
    screen: 'WeatherLocationPicker',
    newName: 'Weather',
    listLabel: null,
    results: null,
  },
} as const satisfies Record<ToolKind, ToolTexts>;

type Kinds = typeof TOOL_KINDS;

export const toolKinds = Object.keys(TOOL_KINDS) as ToolKind[];

/** Nothing for what is no tool. */
export const toolKindOf = (type: string | null | undefined): Kinds[ToolKind] | undefined =>
  (TOOL_KINDS as Readonly<Record<string, Kinds[ToolKind]>>)[type ?? ''];
