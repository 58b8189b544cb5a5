import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { type DirectionStep, translateBulkDirectionsToListInput } from '../text/directionText';
import { RecipeDetailsContentList } from './RecipeDetailsContentList';
import { SectionItem } from './SectionItem';

/** Steps are counted anew in each section. */
function stepNumber(rows: readonly DirectionStep[], index: number): number {
  const section = rows.slice(0, index).findLastIndex(({ type }) => type === 'section');
  return index - section;
}

export function DirectionsContent({ directions }: { directions: string }) {
  const rows = translateBulkDirectionsToListInput(directions);
  return (
    <RecipeDetailsContentList
      rows={rows}
      renderRow={({ id, type, text }, index) =>
        type === 'section' ? (
          <SectionItem key={id} text={text} />
        ) : (
          <Box key={id}>
            <SectionItem text={`Step ${stepNumber(rows, index)}`} color="greyDarkest" />
            <Text marginBottom="m">{text}</Text>
          </Box>
        )
      }
    />
  );
}
