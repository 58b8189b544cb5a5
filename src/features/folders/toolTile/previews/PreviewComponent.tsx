import type { ColorShades } from '@/design/theme/colorMaths';
import type { PreviewRecord } from '@/features/tools/toolRecord';
import { EventListPreviewComponent } from './EventListPreviewComponent';
import { ExpenseListPreviewComponent } from './ExpenseListPreviewComponent';
import { ListPreviewComponent } from './ListPreviewComponent';
import { MealOrRecipePreviewComponent } from './MealOrRecipePreviewComponent';
import { NotePreviewComponent } from './NotePreviewComponent';
import { SubfolderPreviewComponent } from './SubfolderPreviewComponent';
import { WeatherForecastPreviewComponent } from './WeatherForecastPreviewComponent';

interface PreviewComponentProps {
  /** A tool, or a subfolder. */
  tool: { __typename?: string };
  shades: ColorShades;
  tileWidth: number;
}

/** What a tile shows of its tool's content. */
export function PreviewComponent({ tool, shades, tileWidth }: PreviewComponentProps) {
  const record = tool as PreviewRecord;
  switch (record.__typename) {
    case 'Note':
      return <NotePreviewComponent tool={record} shades={shades} tileWidth={tileWidth} />;
    case 'TaskList':
    case 'CheckList':
    case 'ShoppingList':
      return <ListPreviewComponent tool={record} shades={shades} />;
    case 'EventList':
      return <EventListPreviewComponent tool={record} shades={shades} />;
    case 'ExpenseList':
      return <ExpenseListPreviewComponent tool={record} shades={shades} />;
    case 'MealPlan':
    case 'RecipeCollection':
      return <MealOrRecipePreviewComponent tool={record} shades={shades} />;
    case 'Widget':
      return <WeatherForecastPreviewComponent tool={record} shades={shades} />;
    case 'Stack':
      return <SubfolderPreviewComponent tool={record} shades={shades} />;
    default:
      return null;
  }
}
