import { expect, it } from 'vitest';
import {
  addPTTimes,
  fromPTTimeToReadableString,
  fromPTTimeToRecipeTime,
  fromRecipeTimeToPTTime,
} from './recipeTime';

it.each([
  ['PT1H30M', { hours: 1, minutes: 30 }, '1 h 30 m'],
  ['PT90M', { minutes: 90 }, '90 m'],
  ['PT2H', { hours: 2, minutes: 0 }, '2 h '],
  ['PT20M10S', { minutes: 21 }, '21 m'],
  ['PT900S', { minutes: 15 }, '15 m'],
  ['PT30M1H', { hours: 1, minutes: 30 }, '1 h 30 m'],
  ['PT0S', { minutes: 0 }, ''],
  ['P1DT2H', { minutes: 0 }, ''],
  ['pt30m', { minutes: 0 }, ''],
  ['PT1.5H', { minutes: 0 }, ''],
  [null, { minutes: 0 }, ''],
  [{ '@type': 'Duration', maxValue: 'PT15M' }, { minutes: 15 }, '15 m'],
])('reads %j', (value, time, text) => {
  expect(fromPTTimeToRecipeTime(value)).toEqual(time);
  expect(fromPTTimeToReadableString(value)).toBe(text);
});

it('writes and adds what the form holds', () => {
  expect(fromRecipeTimeToPTTime({ hours: '1', minutes: '' })).toBe('PT1H0M');
  expect([addPTTimes('PT1H45M', 'PT30M'), addPTTimes('PT0M', undefined)]).toEqual(['PT2H15M', 'PT0M']);
});
