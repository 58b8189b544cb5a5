import { expect, test } from 'vitest';
import { getImageKeyForS3UrlSigning } from './signedUrl';

test.each([
  ['https://bucket.s3.amazonaws.com/photos/one.png?expires=1&signature=2', 'photos/one.png'],
  ['https://bucket.s3.eu-west-1.amazonaws.com/one.png', 'one.png'],
  ['https://bucket.s3.amazonaws.com/recipes/one.png', undefined],
  ['https://bucket.s3.amazonaws.com/', undefined],
  ['https://example.com/one.png', undefined],
  ['file:///photos/one.png', undefined],
])('%s is signed by its key %s', (url, key) => {
  expect(getImageKeyForS3UrlSigning(url)).toBe(key);
});
