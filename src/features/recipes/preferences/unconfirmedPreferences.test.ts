import { expect, it } from 'vitest';
import { rememberPreferences } from './unconfirmedPreferences';

it('carries what is on its way, and leaves what is confirmed to the server', () => {
  const stored = { __typename: 'MealPlanPreference', id: '1', diet: ['vegan'], allergies: null };
  const allergies = rememberPreferences('plan', { allergies: ['Nuts'] }).mergeInto(stored);
  expect(allergies.record).toEqual({ diet: ['vegan'], allergies: ['Nuts'] });

  const dislikes = rememberPreferences('plan', { dislikes: ['Olives'] }).mergeInto(stored);
  expect(dislikes.record).toEqual({ diet: ['vegan'], allergies: ['Nuts'], dislikes: ['Olives'] });
  dislikes.confirm();

  const changed = { diet: ['vegan'], allergies: ['Nuts', 'Gluten'], dislikes: ['Olives'] };
  const family = rememberPreferences('plan', { numberOfAdults: 3 }).mergeInto(changed);
  expect(family.record).toEqual({ ...changed, numberOfAdults: 3 });
});
