import { expect, it } from 'vitest';
import { translateBulkDirectionsToListInput, translateListDirectionsToBulkInput } from './directionText';
import { translateBulkIngredientsToListInput, translateListIngredientsToBulkInput } from './ingredientText';
import { createShoppingListInputFromRecipeIngredients } from './shoppingInput';

it.each<[line: string, quantity?: string, measurement?: string, ingredient?: string]>([
  ['1 1/2 cups flour', '1 1/2', 'cups', 'flour'],
  ['1 ½ cups flour', '1 1/2', 'cups', 'flour'],
  ['½ cup sugar', '1/2', 'cups', 'sugar'],
  ['1½ cups', '1½', 'cups', ''],
  ['1 and 1/2 teaspoons salt', '1 and 1/2', 'tsp', 'salt'],
  ['1 and ½ cup', '1', undefined, 'and ½ cup'],
  ['2 large eggs', '2', undefined, 'large eggs'],
  ['Salt and  pepper', undefined, undefined, 'Salt and pepper'],
  ['cup of tea', undefined, undefined, 'cup of tea'],
  ['3 lbs chicken', '3', undefined, 'lbs chicken'],
  ['200g flour', '200g', undefined, 'flour'],
  ['2 tbsp. olive oil', '2', 'tbsp', 'olive oil'],
  ['8 ounces cream cheese', '8', 'oz', 'cream cheese'],
  ['8 oz cream cheese', '8', 'oz', 'cream cheese'],
  ['8 fl.oz milk', '8', 'fl.oz', 'milk'],
  ['8 fluid ounces milk', '8', 'fl.oz', 'milk'],
  ['8 fl. oz. milk', '8', 'fl.oz', 'milk'],
  ['1 l water', '1', 'L', 'water'],
  ['2 # nails', '2', undefined, '# nails'],
  ['2 all spice', '2', 'gl', 'spice'],
  ['(optional) 2 cups milk', undefined, undefined, '(optional) 2 cups milk'],
])('reads %j', (line, quantity, measurement, ingredient) => {
  const [row] = translateBulkIngredientsToListInput(line);
  expect(row).toMatchObject({ id: '0', type: 'ingredient', ingredient });
  expect(row).toEqual(
    expect.objectContaining({ ...(quantity && { quantity }), ...(measurement && { measurement }) }),
  );
  expect(Object.keys(row ?? {})).toHaveLength(3 + Number(Boolean(quantity)) + Number(Boolean(measurement)));
});

it('counts empty lines, but makes no rows of them', () => {
  expect(translateBulkIngredientsToListInput('a\nb\n\n\n\nc\n()').map(({ id }) => id)).toEqual([
    '0',
    '1',
    '3',
  ]);
  expect(translateBulkIngredientsToListInput(undefined)).toEqual([]);
});

it('writes rows as they are read', () => {
  const ingredients = '(Base)\n\n2 cups flour\n\n1 fl.oz milk\n\nsalt';
  const rows = translateBulkIngredientsToListInput(ingredients);
  expect(rows[0]).toEqual({ id: '0', type: 'section', text: 'Base' });
  expect(translateListIngredientsToBulkInput(rows)).toBe(ingredients);

  const directions = '( Sauce )\n\nStir well.';
  expect(translateListDirectionsToBulkInput(translateBulkDirectionsToListInput(directions))).toBe(directions);
});

it('takes for a section only what stands in brackets as a whole', () => {
  const rows = translateBulkIngredientsToListInput('(For (the) sauce)\n(14 oz) can tomatoes (diced)');
  expect(rows.map(({ type }) => type)).toEqual(['section', 'ingredient']);
});

it('buys each ingredient once', () => {
  const recipes = [
    { ingredients: '(Dough)\n2 cups Flour\nsalt\n3 cups' },
    { ingredients: 'Salt\n2 cups flour' },
    {},
  ];
  expect(createShoppingListInputFromRecipeIngredients(recipes)).toEqual([
    { name: 'flour' },
    { name: 'salt' },
  ]);
});
