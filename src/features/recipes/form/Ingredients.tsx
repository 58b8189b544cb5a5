import type { ScrollViewContext } from '@/design/dragLists/DraggableList';
import { Box } from '@/design/primitives/Box';
import {
  translateBulkIngredientsToListInput,
  translateListIngredientsToBulkInput,
} from '../text/ingredientText';
import { BulkInput } from './rows/BulkInput';
import { IngredientListInput } from './rows/IngredientListInput';
import { InputSectionContainer } from './rows/InputSectionContainer';
import { InputSectionHeader } from './rows/InputSectionHeader';
import { RowsEditor } from './rows/RowsEditor';
import { SectionItemInput } from './rows/TextRowInput';
import { useInputVariant } from './rows/useInputVariant';

const EXAMPLE = `Type in multiple ingredients or copy and paste them from a website. For example...

1 tbsp Olive oil
1/3 cup Shredded cheese

(Use brackets to turn text into a section title.)

500 mL Chicken broth
1 lb Chicken thighs`;

export function Ingredients({ scrollViewContext }: { scrollViewContext: ScrollViewContext }) {
  const [variant, changeVariant] = useInputVariant({
    text: 'ingredients',
    rows: 'ingredientsList',
    toText: translateListIngredientsToBulkInput,
    toRows: translateBulkIngredientsToListInput,
  });
  return (
    <Box marginVertical="xl">
      <InputSectionContainer marginVertical="none">
        <InputSectionHeader title="Add Ingredients" onChangeInputVariant={changeVariant} />
        {variant === 'bulk' && (
          <BulkInput name="ingredients" label="Ingredients" placeholderText={EXAMPLE} minHeight={200} />
        )}
      </InputSectionContainer>
      {variant === 'list' && (
        <RowsEditor
          name="ingredientsList"
          listKey="RecipeIngredients"
          scrollViewContext={scrollViewContext}
          renderRow={(row, props) =>
            row.type === 'section' ? <SectionItemInput {...props} /> : <IngredientListInput {...props} />
          }
          newRows={{
            'Add Ingredient': { type: 'ingredient', ingredient: '' },
            'Add Section': { type: 'section', text: '' },
          }}
        />
      )}
    </Box>
  );
}
