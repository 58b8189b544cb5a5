import { expect, test } from 'vitest';
import { signInAs, startTestBackend } from '@/testing/testBackend';
import { testRecipeImport } from './testRecipeImport';

test('a page is worth importing when it says what it holds', async () => {
  const backend = await startTestBackend();
  signInAs(backend, 'Sam');
  const probe = (path: string) => testRecipeImport(`${backend.url}${path}`);
  expect(await probe('/web/recipes/banana-bread')).toEqual({ valid: true, withCors: true });
  expect((await probe('/web/nowhere')).valid).toBe(false);
});
