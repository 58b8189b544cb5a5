import { expect, it } from 'vitest';
import { recipeToText } from './recipeToText';

it('leaves out what a recipe lacks', () => {
  expect(recipeToText({ name: 'Broth', prepTime: 'PT0M', ingredients: '' })).toBe(
    'Broth\n\n-- Ingredients --\n\n-- Directions --\n\n-- Details --',
  );
  expect(
    recipeToText({
      name: 'Broth',
      ingredients: '2 eggs\n\n1 cup milk',
      directions: 'Boil.',
      servings: '4',
      totalTime: 'PT1H30M',
      notes: 'Hot',
    }),
  ).toBe(
    'Broth\n\n-- Ingredients --\n\n- 2 eggs\n- 1 cup milk\n\n-- Directions --\n\nBoil.\n\n-- Details --\n\nservings: 4\n\nTotal time: 1 h 30 m\n\n-- Notes --\n\nHot',
  );
});
