import { expect, it } from 'vitest';
import { changedFields } from '@/core/data/changedFields';
import { household } from '../../../../backend/household.ts';
import {
  initialRecipeFormValues,
  inOldWords,
  linesOf,
  type RecipeFormValues,
  recipeFieldsOf,
  toRecipeInput,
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

const flour = '(Base)\n1 cup flour\nsalt';

type Change = [person: string, change: (values: RecipeFormValues) => object];

/** Two people open one recipe and change it at one moment, or one of them again and again, without an answer. */
function writeTogether(changes: readonly Change[]) {
  const { ask, store } = household('2026-03-05T15:00:00Z');
  const { id: discussionId } = ask('ann', 'CreateDiscussion', { input: { userIds: ['bob'] } })
    .createDiscussion.discussion;
  const { id: listId } = ask('ann', 'CreateList', {
    input: { discussionId, input: { type: 'RecipeCollection' } },
  }).createList.list;
  const metadata = JSON.stringify({ ingredients: flour, directions: 'Boil.', notes: 'Good\n\nin May' });
  const input = { name: 'Soup', tags: ['Quick'], metadata };
  const { id } = ask('ann', 'UpsertListItem', { input: { listId, input } }).upsertListItem.unionListItem;
  const saved = ask('ann', 'ListItem', { id }).listItem;
  const opened = initialRecipeFormValues({ listId, recipeListItem: saved });
  const states: Record<string, RecipeFormValues[]> = {};
  for (const [person, change] of changes) {
    const known = states[person] ?? [opened];
    const values = { ...opened, ...known.at(-1), ...change(known.at(-1) ?? opened) };
    states[person] = [...known, values];
    const [before = {}, ...tries] = known.map(recipeFieldsOf);
    const changed = changedFields(recipeFieldsOf(values), before, ...tries);
    const request = { listId, listItemId: id, input: toRecipeInput(inOldWords(changed, saved)) };
    const knownBefore = linesOf(inOldWords(before, saved));
    ask(person, 'UpsertListItem', { input: { ...request, idempotencyKey: person } }, { knownBefore });
  }
  return store.table('items').get(id)?.recipe;
}
const asText = (ingredients: string) => () => ({ ingredients, ingredientsList: [] });
const typeOn = (line: string) => (values: RecipeFormValues) => ({
  ingredients: `${recipeFieldsOf(values).ingredients}\n\n${line}`,
  ingredientsList: [],
});

it.each<[string, Change[], object]>([
  [
    'in other lines, as text and row by row',
    [
      ['ann', asText('(Base)\n\n1 cups flour\n\nsalt\nlime')],
      ['bob', typeOn('2 eggs')],
    ],
    { ingredients: '(Base)\n\n1 cup flour\n\nsalt\n\n2 eggs\n\nlime' },
  ],
  [
    'alone, as it was typed',
    [['ann', asText('(Base)\n1 cups flour\nsea salt')]],
    { ingredients: '(Base)\n1 cup flour\nsea salt' },
  ],
  [
    'again and again without an answer',
    [
      ['ann', typeOn('lime')],
      ['bob', asText('(Base)\n2 cups flour')],
      ['ann', typeOn('eggs')],
    ],
    { ingredients: '(Base)\n\n2 cups flour\n\nlime\n\neggs' },
  ],
  [
    'in directions, notes and tags',
    [
      ['ann', () => ({ directions: 'Chop.\n\nBoil.', directionSteps: [], tags: ['Quick', 'For guests'] })],
      [
        'bob',
        () => ({ directions: 'Boil.\n\nEat.', directionSteps: [], tags: [], notes: 'Good\n\nin June' }),
      ],
    ],
    { directions: 'Chop.\n\nBoil.\n\nEat.', tags: ['For guests'], notes: 'Good\n\nin June' },
  ],
])('keeps what two people write into a recipe %s', (_, changes, expected) => {
  expect(writeTogether(changes)).toMatchObject(expected);
});
