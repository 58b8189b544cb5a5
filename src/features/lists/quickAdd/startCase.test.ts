import { expect, it } from 'vitest';
import { startCase } from './startCase';

it.each([
  ['green apples', 'Green Apples'],
  ['half-and-half', 'Half And Half'],
  ['crème fraîche', 'Creme Fraiche'],
  ["baker's yeast 7g", 'Bakers Yeast 7 G'],
  ['BBQ sauce', 'BBQ Sauce'],
])('%s becomes %s', (name, shown) => {
  expect(startCase(name)).toBe(shown);
});
