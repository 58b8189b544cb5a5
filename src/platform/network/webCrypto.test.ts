import { createHash } from 'node:crypto';
import { expect, it } from 'vitest';
import { sha256 } from './webCrypto.web';

it.each([0, 3, 55, 56, 64, 128, 1000])('digests %i bytes like the standard', (length) => {
  const message = new Uint8Array(length).map((_, index) => (index * 37) % 256);
  expect(Buffer.from(sha256(message)).toString('hex')).toBe(
    createHash('sha256').update(message).digest('hex'),
  );
});
