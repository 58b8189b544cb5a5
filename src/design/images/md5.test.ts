import { createHash } from 'node:crypto';
import { expect, test } from 'vitest';
import { md5 } from './md5';

test('agrees with the known function, also where a text fills its last block', () => {
  for (const length of [0, 1, 55, 56, 63, 64, 119, 120, 200]) {
    const text = 'añ🥕/?'.repeat(length).slice(0, length);
    expect(md5(text)).toBe(createHash('md5').update(text).digest('hex'));
  }
});
