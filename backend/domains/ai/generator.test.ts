import { expect, test } from 'vitest';
import { findMeals, topicOf, writeItems } from './generator.ts';

test.each([
  [
    'Help me plan a Disney-themed birthday party for a 6 year old girl and 10 guests.',
    'Disney-themed birthday party',
  ],
  ['We are going camping with two kids, a dog and a canoe', 'camping with two kids'],
  ["Organize Leo's soccer season: practices, games and snacks", "Leo's soccer season"],
  ['Two kids, one dog, both parents work: help us share the chores', 'share the chores'],
  ['Supercalifragilisticexpialidocious birthday ideas', 'Supercalifragilisticexpialidocious'],
  ['help', ''],
])('"%s" is about "%s"', (prompt, topic) => {
  expect(topicOf(prompt)).toBe(topic);
});

test.each([
  ['ShoppingList', 'Please add bananas, yogurt, and ham to the list', ['Bananas', 'Yogurt', 'Ham']],
  ['TaskList', 'Call the plumber and Sam, and buy a gift', ['Call the plumber', 'Sam', 'Buy a gift']],
] as const)('a %s takes what is named: "%s"', (kind, prompt, items) => {
  expect(writeItems(prompt, kind)).toEqual(items);
});

test('a sentence is no list of things to buy', () => {
  const items = writeItems('We are going camping with two kids, a dog and a canoe', 'ShoppingList');
  expect(items).toContain('Marshmallows');
  expect(items.join()).not.toMatch(/kids|dog$|canoe/i);
});

test.each([
  ['Gluten', /buns|bread|flour|pasta|tortilla|soy sauce/, undefined],
  ['Lactose, eggs', /whole milk|cheese|parmesan|butter|cream|yogurt|eggs|mayonnaise/, undefined],
  ['fish', /salmon|tuna/, undefined],
  ['Nuts', /pesto|granola/, undefined],
  ['Shell fish', /shrimp/, undefined],
  ['Milk/kiwi', /cheese|butter|cream/, 'Not checked for: kiwi.'],
  ['Tomatoes', /tomato/, 'Not checked for: Tomatoes.'],
])('suggests nothing to a family allergic to %s that has it', (allergy, food, warning) => {
  const preference = {
    id: 'plan',
    diet: [],
    allergies: [allergy],
    dislikes: [],
    numberOfAdults: 2,
    numberOfChildren: 2,
  };
  const meals = findMeals('Dinners', preference, new Set(), 99);
  expect(meals.length).toBeGreaterThan(3);
  expect(meals.filter(({ ingredients }) => food.test(ingredients))).toEqual([]);
  for (const { directions } of meals) {
    const [, said] = /^(Not checked.*)\n/.exec(directions) ?? [];
    expect(said).toBe(warning);
  }
});
