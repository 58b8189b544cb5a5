import { expect, it } from 'vitest';
import { changedFields } from '@/core/data/changedFields';
import {
  besideOthers,
  initialRecipeFormValues,
  type RecipeFormValues,
  recipeFieldsOf,
  translateFormValuesToMutationInput,
  translateMutationInputToRecipeListItem,
} from './recipeFormValues';

const saved = (values: Parameters<typeof translateFormValuesToMutationInput>[0]) => {
  const { metadata, ...input } = translateFormValuesToMutationInput(values);
  return { ...input, metadata: JSON.parse(metadata) };
};
const stored = {
  id: 'soup',
  listId: 'box',
  name: 'Soup',
  ingredients: '(Base)\n2 cups broth\nsalt',
  directions: 'Boil.',
  prepTime: 'PT1H45M',
  cookTime: 'PT30M',
  totalTime: 'PT9H',
  notes: null,
  sectionId: 'dinners',
  tags: [{ id: 'quick', name: 'Quick' }],
};

it('saves a new recipe with nothing but its name', () => {
  const values = { ...initialRecipeFormValues({ listId: 'box' }), name: 'Soup', tags: ['a', '', 'b'] };
  expect(saved(values)).toEqual({
    name: 'Soup',
    tags: ['a', 'b'],
    metadata: {
      prep_time: 'PT0M',
      cook_time: 'PT0M',
      total_time: 'PT0M',
      directions: '',
      ingredients: '',
      photo_url: '',
    },
  });
});

it('carries a stored recipe into another box and back', () => {
  const values = initialRecipeFormValues({ listId: 'other', recipeListItem: stored });
  expect(values).toMatchObject({
    id: 'soup',
    listId: 'other',
    prepTime: { hours: 1, minutes: 45 },
    tags: ['Quick'],
  });
  expect(saved(values)).toMatchObject({
    sectionId: 'dinners',
    metadata: { ingredients: '(Base)\n\n2 cups broth\n\nsalt', total_time: 'PT2H15M', notes: null },
  });
});

it('takes a text as it was typed while there are no rows', () => {
  const values = initialRecipeFormValues({ listId: 'box', recipeListItem: stored });
  const typed = {
    ...values,
    ingredientsList: [],
    directionSteps: [],
    ingredients: ' 1 cup\n',
    directions: 'A\n\n\nB',
  };
  expect(saved(typed).metadata).toMatchObject({ ingredients: ' 1 cup\n', directions: 'A\n\n\nB' });
});

it('gives the cache what the server will answer', () => {
  const input = translateFormValuesToMutationInput(
    initialRecipeFormValues({ listId: 'box', recipeListItem: { ...stored, sectionId: null } }),
  );
  const fields = translateMutationInputToRecipeListItem(input);
  expect(fields).toMatchObject({ name: 'Soup', sectionId: null, totalTime: 'PT2H15M', notes: null });
  expect(fields).not.toHaveProperty('tags');
});

/** What is sent of an edit while others have `theirs`. */
function sentOf(mine: RecipeFormValues, theirs: Partial<typeof stored>, ...before: RecipeFormValues[]) {
  const states = before.map(recipeFieldsOf);
  return besideOthers(changedFields(recipeFieldsOf(mine), ...states), states, theirs);
}

it('sends of an edit only what was changed, beside the tags that others have added', () => {
  const opened = initialRecipeFormValues({ listId: 'box', recipeListItem: stored });
  const typed = { ...opened, tags: ['Slow'], notes: 'Salt it late' };
  const theirs = { tags: [{ id: 'guests', name: 'For guests' }] };
  expect(sentOf(typed, theirs, opened)).toEqual({ tags: ['For guests', 'Slow'], notes: 'Salt it late' });
});

it('keeps the lines that somebody else has written into the same recipe meanwhile', () => {
  const open = (recipe: typeof stored) => initialRecipeFormValues({ listId: 'box', recipeListItem: recipe });
  const mine = open({ ...stored, ingredients: '(Base)\n3 cups broth\nsalt', directions: 'Boil.\nEat.' });
  const theirs = { ...stored, ingredients: '(Base)\n2 cups broth\nsalt\npepper', directions: 'Chop.\nBoil.' };
  expect(sentOf(mine, theirs, open(stored))).toEqual({
    ingredients: '(Base)\n\n3 cups broth\n\nsalt\n\npepper',
    directions: 'Chop.\n\nBoil.\n\nEat.',
  });
  // A single line break is enough for another line.
  const typed = { ...open(stored), ingredients: '(Base)\n\n2 cups broth\n\nsalt\nlime', ingredientsList: [] };
  const salted = { ...stored, ingredients: '(Base)\n2 cups broth\nsea salt' };
  expect(sentOf(typed, salted, open(stored))).toEqual({
    ingredients: '(Base)\n\n2 cups broth\n\nsea salt\n\nlime',
  });
  // It was saved as it was typed, and typed on since.
  const longer = `${typed.ingredients}\n1 cup rice`;
  const kept = { ...stored, ingredients: typed.ingredients };
  expect(sentOf({ ...typed, ingredients: longer }, kept, typed)).toEqual({ ingredients: longer });
  // Here it was saved already, and only the answer was lost.
  const corrected = open({ ...stored, directions: 'Boil.\nEat!' });
  const saved = { ...stored, directions: 'Boil.\nEat.' };
  expect(sentOf(corrected, saved, open(stored), open(saved))).toEqual({ directions: 'Boil.\n\nEat!' });
});
