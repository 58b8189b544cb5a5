import { expect, it } from 'vitest';
import { getGroupedRecipesData } from './groupRecipes';

it('groups recipes by their first letters, digits first', () => {
  const names = ['apple pie', ' Banana bread', 'avocado toast', '🍕 night', '3 bean chili', '  '];
  const groups = getGroupedRecipesData(names.map((name) => ({ name })));
  expect(groups.map(({ title, data }) => [title, ...data.map(({ name }) => name)])).toEqual([
    ['123', '3 bean chili', '  '],
    ['A', 'apple pie', 'avocado toast'],
    ['B', ' Banana bread'],
    ['🍕', '🍕 night'],
  ]);
});
