import { expect, it } from 'vitest';
import { translateBulkDirectionsToListInput, translateListDirectionsToBulkInput } from './directionText';
import { translateBulkIngredientsToListInput, translateListIngredientsToBulkInput } from './ingredientText';
import { createShoppingListInputFromRecipeIngredients } from './shoppingInput';

it.each<[line: string, quantity?: string, measurement?: string, ingredient?: string]>([
  ['1 1/2 cups flour', '1 1/2', 'cups', 'flour'],
  ['1 ½ cups flour', '1 1/2', 'cups', 'flour'],
  ['1 1⁄2 cups flour', '1 1/2', 'cups', 'flour'],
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
  ['1 All Butter Pie Crust', '1', undefined, 'All Butter Pie Crust'],
  ['2 tea bags', '2', undefined, 'tea bags'],
  ['2\teggs', '2', undefined, 'eggs'],
  ['1Zwiebel', '1', undefined, 'Zwiebel'],
  ['1Zwiebel, gehackt', '1', undefined, 'Zwiebel, gehackt'],
  ['200g', '200g', undefined, ''],
  ['30g (1½ oz) butter', '30g', undefined, '(1½ oz) butter'],
  ['2 1½-inch steaks', '2 1 1/2-inch', undefined, 'steaks'],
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

it.each([
  ['corn tortillas', '12 to 18 corn tortillas', '2 - 3 corn tortillas', '1 x corn tortillas'],
  ['butter', '1 cup of butter', '1 cup plus 2 tbsp butter', '1 lb 4 oz butter', '100g / 4oz butter'],
  ['baby potatoes', '2 lbs baby potatoes', 'about 2 lbs. baby potatoes', '1 1/2 to 2 pounds baby potatoes'],
  [
    'salt',
    'a pinch of salt',
    '1 heaped tsp. salt',
    '• 2 T salt',
    'Large pinch each of salt',
    '☐ up to 2 T salt',
  ],
  ['(14 oz) can tomatoes', '1 (14 oz) can tomatoes'],
  ['zucker', '2 – 3 EL Zucker', 'ca. 200 g Zucker', '1 gestr. TL Zucker', 'Prise Zucker', '½ Pfund Zucker'],
  ['huile', "2 c. à soupe d'huile", "1 cuillère à café d'huile", '2 à 3 càs d’huile', "25 cl d'huile"],
  ['crème', '2 cuillerées à soupe de crème', '3 cuillères de crème', '1 bonne cuillère à café de crème'],
  ['uien', '2 of 3 uien', '2 tot 3 uien', '1 eetlepel(s) uien', '2 ons uien'],
  [
    'azúcar',
    '100 g de azúcar',
    '2 cucharadas soperas de azúcar',
    '1 o 2 cdtas. de azúcar',
    '1 taza de azúcar',
    '1/4 de taza de azúcar',
    '2 cucharadas rasas de azúcar',
  ],
  [
    'açúcar',
    '2 colheres (sopa) de açúcar',
    '1 colher de chá de açúcar',
    '1 c. (sopa) de açúcar',
    '1 1/2 xícara (chá) de açúcar',
    '1 xícara de chá de açúcar',
    'uma pitada de açúcar',
  ],
  ['chá verde', '1 xícara de chá verde'],
  ['sukker', '2 ss sukker', '1 ts. sukker', 'en klype sukker', '1 spsk. sukker'],
  ['sugar', '2 tb sugar', '2 tbl. sugar'],
  ['cukru', '2 łyżki cukru', '1 łyżeczka cukru', 'szczypta cukru'],
  ['קמח', '2 כוסות קמח', '1 כפית קמח'],
  ['v8 juice', 'V8 juice', '2 cups V8 juice'],
  ['a1 steak sauce', 'A1 steak sauce', 'x2 A1 steak sauce'],
  ['7up', '7up', '2 l 7UP'],
  ['7-up', '7-Up'],
  ['5-spice powder', '5-spice powder', '1 tsp 5-spice powder'],
  ['5 spice powder', '1 tsp 5 spice powder'],
  ['7 grain bread', '2 pounds of 7 grain bread'],
  ['pound cake crumbs', '1 cup pound cake crumbs'],
  ['a1 sauce', '1 A1 sauce'],
  ['t-bone steaks', '4 T-bone steaks'],
  ['de cecco penne', '500 g De Cecco penne'],
  ['2% milk', '1 cup 2% milk'],
  ['cup of tea', 'cup of tea'],
])('buys %j, however its amount is written', (name, ...lines) => {
  const names = lines.map((ingredients) => createShoppingListInputFromRecipeIngredients([{ ingredients }]));
  expect(names.flat()).toEqual(lines.map(() => ({ name })));
});
