import { afterEach, expect, test, vi } from 'vitest';
import { uploadImage } from './uploadImage';

afterEach(() => vi.unstubAllGlobals());

test.each([403, 500])('an upload that the storage refuses with %i fails', async (status) => {
  vi.stubGlobal('fetch', async () => new Response('<Error/>', { status }));
  await expect(uploadImage('https://storage/one.png', new Blob())).rejects.toThrow('failed to upload image');
});
