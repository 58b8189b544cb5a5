import { expect, it } from 'vitest';
import { findWebAddress, splitAtLinks } from './textLinks';

it.each<[text: string, ...links: [text: string, link: string][]]>([
  ['Stir well. 1 1/2 cups'],
  [
    'https://host.example/j/1234567890 or 555 123 4567',
    ['https://host.example/j/1234567890', 'https://host.example/j/1234567890'],
    ['555 123 4567', 'tel://5551234567'],
  ],
  ['see soup.com/hot.', ['soup.com/hot', 'https://soup.com/hot']],
  ['call  +1 (555) 123-4567!', ['+1 (555) 123-4567', 'tel://+15551234567']],
  ['ann@host.com', ['ann@host.com', 'mailto:ann@host.com']],
  ['javascript:alert(1) file:///etc'],
])('%s', (text, ...links) => {
  const parts = splitAtLinks(text);
  expect(parts.map((part) => part.text).join('')).toBe(text);
  expect(parts.flatMap((part) => (part.link ? [[part.text, part.link]] : []))).toEqual(links);
});

it('finds the address that a sentence names', () => {
  expect(findWebAddress('try soup.com/hot from ann@host.com')).toBe('https://soup.com/hot');
  expect(findWebAddress('pasta carbonara')).toBeUndefined();
});
