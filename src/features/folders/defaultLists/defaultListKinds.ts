import type { DefaultListKind } from '@/core/navigation/routes';
import type { ListTypeEnum } from '@/graphql/operations.generated';

interface Kind {
  listType: ListTypeEnum;
  /** Of a list that is made because there is none. */
  listName: string;
  title: string;
  /** What goes into such a list, in a sentence. */
  content: string;
}

export const defaultListKinds: Readonly<Record<DefaultListKind, Kind>> = {
  events: {
    listType: 'EventList',
    listName: 'Default calendar',
    title: 'Event list',
    content: 'calendar events',
  },
  tasks: { listType: 'TaskList', listName: 'To-do list', title: 'To-do list', content: 'tasks' },
  mealplan: { listType: 'MealPlan', listName: 'Meal plan', title: 'Meal plan', content: 'meal plans' },
  recipebox: {
    listType: 'RecipeCollection',
    listName: 'Recipe box',
    title: 'Recipe box',
    content: 'recipes',
  },
};

export const defaultListTypeToListTypeEnum = (kind: DefaultListKind): ListTypeEnum =>
  defaultListKinds[kind].listType;

export const listTypeEnumToDefaultListType = (listType: ListTypeEnum): DefaultListKind | undefined =>
  (Object.keys(defaultListKinds) as DefaultListKind[]).find(
    (kind) => defaultListKinds[kind].listType === listType,
  );
