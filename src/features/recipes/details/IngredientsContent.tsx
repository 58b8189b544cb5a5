import { Box } from '@/design/primitives/Box';
import { Shape } from '@/design/primitives/Shape';
import { Text } from '@/design/primitives/Text';
import { unitBeside } from '@/features/lists/data/measurements';
import {
  type IngredientItem as Ingredient,
  translateBulkIngredientsToListInput,
} from '../text/ingredientText';
import { RecipeDetailsContentList } from './RecipeDetailsContentList';
import { SectionItem } from './SectionItem';

export const IngredientsContent = ({ ingredients }: { ingredients: string }) => (
  <RecipeDetailsContentList
    rows={translateBulkIngredientsToListInput(ingredients)}
    renderRow={(row) =>
      row.type === 'section' ? (
        <SectionItem key={row.id} text={row.text} />
      ) : (
        <IngredientItem key={row.id} ingredient={row} />
      )
    }
  />
);

/** Wider than one blank, so that the parts stand apart. */
const GAP = '  ';

function IngredientItem({ ingredient }: { ingredient: Ingredient }) {
  const { quantity = '', measurement = '', ingredient: name } = ingredient;
  return (
    <Box flexDirection="row" columnGap="s" marginBottom="m">
      <Shape variant="circle" size={4} backgroundColor="softBlack" top={10.5} />
      <Text flex={1} fontVariant={['tabular-nums']}>
        {[quantity, unitBeside(quantity, measurement), name].filter(Boolean).join(GAP)}
      </Text>
    </Box>
  );
}
