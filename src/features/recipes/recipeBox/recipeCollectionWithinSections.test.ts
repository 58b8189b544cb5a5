import { expect, test } from 'vitest';
import { recipeCollectionWithinSections } from './recipeCollectionWithinSections';

const soups = { id: 's', name: 'Soups', listItemsCount: 120 };
const empty = { id: 'e', name: 'Empty', listItemsCount: 0 };
const far = { id: 'f', name: 'Not loaded yet', listItemsCount: 3 };

test.each([
  ['nothing', [], []],
  [
    'recipes without a category come first',
    [{ sectionId: 's' }, { sectionId: null }],
    ['Other 1/1', 'Soups 1/120'],
  ],
  ['a recipe of a category that is gone is left out', [{ sectionId: 'gone' }], ['Soups 0/120']],
])('%s', (_, recipes, shown) => {
  const sections = recipes.length > 0 ? [soups, empty] : [empty];
  const groups = recipeCollectionWithinSections(sections, recipes);
  expect(groups.map(({ name, data, listItemsCount }) => `${name} ${data.length}/${listItemsCount}`)).toEqual(
    shown,
  );
});

test('a category keeps its place while its recipes are still to come', () => {
  const groups = recipeCollectionWithinSections([far, soups], [{ sectionId: 's' }]);
  expect(groups.map(({ id, data }) => [id, data.length])).toEqual([
    ['f', 0],
    ['s', 1],
  ]);
});
