import { expect, it } from 'vitest';
import { SEARCH_HOST } from '@/core/config/constants';
import { destinationOf, isSearchPage, shortAddress } from './webAddresses';

it.each([
  ['pasta carbonara', `${SEARCH_HOST}/search?q=pasta%20carbonara%20recipes`],
  ['try soup.com/hot', 'https://soup.com/hot'],
  ['http://cook.localhost:4100/soup', 'http://cook.localhost:4100/soup'],
  ['about:blank', undefined],
  ['file:///etc/passwd', undefined],
  ['javascript:alert(1)', undefined],
  [' ', undefined],
])('%s leads to %s', (text, destination) => {
  expect(destinationOf(text)).toBe(destination);
});

it('tells the search service from pages that mention it', () => {
  expect(isSearchPage('https://www.google.com/search?q=soup')).toBe(true);
  expect(isSearchPage('https://soup.com/?utm_source=google')).toBe(false);
  expect(shortAddress('https://www.soup.com/hot')).toBe('soup.com/hot');
});
