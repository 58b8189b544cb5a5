import type { ComponentType } from 'react';
import type { ColorShades } from '@/design/theme/colorMaths';
import type { PreviewRecord } from '@/features/tools/toolRecord';
import type { StackItemTypeEnum } from '@/graphql/operations.generated';
import { EventListPreviewComponent } from './EventListPreviewComponent';
import { ExpenseListPreviewComponent } from './ExpenseListPreviewComponent';
import { ListPreviewComponent } from './ListPreviewComponent';
import { MealOrRecipePreviewComponent } from './MealOrRecipePreviewComponent';
import { NotePreviewComponent } from './NotePreviewComponent';
import { SubfolderPreviewComponent } from './SubfolderPreviewComponent';
import { WeatherForecastPreviewComponent } from './WeatherForecastPreviewComponent';

interface PreviewProps<Tool> {
  tool: Tool;
  shades: ColorShades;
  tileWidth: number;
}

/** What the server names a tool; a subfolder is a "Stack". */
type TileType = Exclude<StackItemTypeEnum, 'List'> | 'Stack';

const previews: {
  [Type in TileType]: ComponentType<PreviewProps<PreviewRecord & { __typename: Type }>>;
} = {
  Note: NotePreviewComponent,
  TaskList: ListPreviewComponent,
  CheckList: ListPreviewComponent,
  ShoppingList: ListPreviewComponent,
  EventList: EventListPreviewComponent,
  ExpenseList: ExpenseListPreviewComponent,
  MealPlan: MealOrRecipePreviewComponent,
  RecipeCollection: MealOrRecipePreviewComponent,
  Widget: WeatherForecastPreviewComponent,
  Stack: SubfolderPreviewComponent,
};

/** What a tile shows of the content of its tool or subfolder. */
export function PreviewComponent(props: PreviewProps<{ __typename?: string }>) {
  const Preview = previews[props.tool.__typename as TileType] as ComponentType<typeof props> | undefined;
  return Preview ? <Preview {...props} /> : null;
}
