import type {
  CheckListStackItemPreviewDataFragment,
  EventListStackItemPreviewDataFragment,
  ExpenseListStackItemPreviewDataFragment,
  MealPlanStackItemPreviewDataFragment,
  NoteStackItemPreviewDataFragment,
  RecipeCollectionStackItemPreviewDataFragment,
  ShoppingListStackItemPreviewDataFragment,
  StackDataForQueryFragment,
  TodoListStackItemPreviewDataFragment,
  WidgetStackItemPreviewDataFragment,
} from '@/graphql/operations.generated';

/** What every tile shows of a tool, whichever query it comes from. */
export interface ToolRecord {
  __typename?: string;
  id: string;
  name: string | null;
  favorite?: boolean | null;
  discussion: {
    id: string;
    externalChatId: string | null;
    name: string | null;
    background: string | null;
  } | null;
}

/** A folder's node: one tool, or a subfolder with several. */
export type StackRecord = StackDataForQueryFragment & { __typename?: string };

type Typed<Name extends string, Fragment> = Fragment & { __typename: Name };

export type TodoListPreview = Typed<'TaskList', TodoListStackItemPreviewDataFragment>;
export type CheckListPreview =
  | Typed<'CheckList', CheckListStackItemPreviewDataFragment>
  | Typed<'ShoppingList', ShoppingListStackItemPreviewDataFragment>;
export type EventListPreview = Typed<'EventList', EventListStackItemPreviewDataFragment>;
export type ExpenseListPreview = Typed<'ExpenseList', ExpenseListStackItemPreviewDataFragment>;
export type MealPlanPreview = Typed<'MealPlan', MealPlanStackItemPreviewDataFragment>;
export type RecipeBoxPreview = Typed<'RecipeCollection', RecipeCollectionStackItemPreviewDataFragment>;
export type NotePreview = Typed<'Note', NoteStackItemPreviewDataFragment>;
export type WeatherPreview = Typed<'Widget', WidgetStackItemPreviewDataFragment>;
export type SubfolderPreview = Typed<'Stack', StackDataForQueryFragment>;

/** The queries ask for the name of each type, though their generated types don't show it. */
export type PreviewRecord =
  | TodoListPreview
  | CheckListPreview
  | EventListPreview
  | ExpenseListPreview
  | MealPlanPreview
  | RecipeBoxPreview
  | NotePreview
  | WeatherPreview
  | SubfolderPreview
  | { __typename?: undefined };
