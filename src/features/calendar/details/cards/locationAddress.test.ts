import { expect, it } from 'vitest';
import { locationAddress } from './locationAddress';

it.each([
  ['https://meet.example/abc', 'https://meet.example/abc'],
  ['School: gate 3', 'https://www.google.com/maps?q=School%3A%20gate%203'],
  ['Fish & Chips #2', 'https://www.google.com/maps?q=Fish%20%26%20Chips%20%232'],
  ['javascript:alert(1)', 'https://www.google.com/maps?q=javascript%3Aalert(1)'],
])('opens %s safely', (location, address) => {
  expect(locationAddress(location)).toBe(address);
});
