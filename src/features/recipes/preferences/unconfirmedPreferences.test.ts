import { expect, it } from 'vitest';
import { rememberPreferences } from './unconfirmedPreferences';

const stored = { __typename: 'MealPlanPreference', id: '1', diet: ['vegan'], allergies: ['Soy'] };

it('sends what was touched, and what is still on its way', () => {
  const allergies = { values: { allergies: ['Soy', 'Nuts'] }, before: { allergies: ['Soy'] } };
  expect(rememberPreferences('plan', allergies).mergeInto(stored).record).toEqual({
    allergies: ['Soy', 'Nuts'],
  });
  const dislikes = { values: { dislikes: ['Olives'] }, before: { dislikes: [] } };
  const second = rememberPreferences('plan', dislikes).mergeInto(stored);
  expect(second.record).toEqual({ allergies: ['Soy', 'Nuts'], dislikes: ['Olives'] });
  second.confirm();
  const untouched = { values: { diet: ['vegan'] }, before: { diet: ['vegan'] } };
  expect(rememberPreferences('plan', untouched).mergeInto(stored).record).toEqual({});
});

it('adds an allergy to those that somebody else has added, and saves the first ones as shown', () => {
  const gluten = { values: { allergies: ['Gluten'] }, before: { allergies: ['Soy'] } };
  const others = { ...stored, allergies: ['Soy', 'Peanuts'] };
  expect(rememberPreferences('other', gluten).mergeInto(others).record).toEqual({
    allergies: ['Peanuts', 'Gluten'],
  });
  const shown = { values: { diet: ['classic'] }, before: { diet: ['classic'] } };
  expect(rememberPreferences('new', shown).mergeInto(null).record).toEqual({ diet: ['classic'] });
});
