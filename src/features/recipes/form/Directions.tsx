import type { ScrollViewContext } from '@/design/dragLists/DraggableList';
import { Box } from '@/design/primitives/Box';
import {
  translateBulkDirectionsToListInput,
  translateListDirectionsToBulkInput,
} from '../text/directionText';
import { BulkInput } from './rows/BulkInput';
import { InputSectionContainer } from './rows/InputSectionContainer';
import { InputSectionHeader } from './rows/InputSectionHeader';
import { RowsEditor } from './rows/RowsEditor';
import { DirectionItemInput } from './rows/TextRowInput';
import { useInputVariant } from './rows/useInputVariant';

const EXAMPLE =
  'Type in directions or copy and paste them from a website separating each step in its own paragraph.';

export function Directions({ scrollViewContext }: { scrollViewContext: ScrollViewContext }) {
  const [variant, changeVariant] = useInputVariant({
    text: 'directions',
    rows: 'directionSteps',
    toText: translateListDirectionsToBulkInput,
    toRows: translateBulkDirectionsToListInput,
  });
  return (
    <Box marginVertical="xl">
      <InputSectionContainer marginVertical="none">
        <InputSectionHeader title="Add Directions" onChangeInputVariant={changeVariant} />
        {variant === 'bulk' && (
          <BulkInput name="directions" label="Directions" placeholderText={EXAMPLE} minHeight={100} />
        )}
      </InputSectionContainer>
      {variant === 'list' && (
        <RowsEditor
          name="directionSteps"
          listKey="RecipeDirections"
          scrollViewContext={scrollViewContext}
          renderRow={(_, props) => <DirectionItemInput {...props} />}
          newRows={{ 'Add Step': { type: 'howToStep', text: '' } }}
        />
      )}
    </Box>
  );
}
