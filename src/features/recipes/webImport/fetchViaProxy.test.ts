import { afterEach, expect, it, vi } from 'vitest';
import { fetchViaProxy } from './fetchViaProxy';

afterEach(() => vi.unstubAllGlobals());

it.each([
  ['Müsli', 'Müsli', 'Müsli'],
  ['M\uFFFDsli', 'Müsli', 'Müsli'],
  ['M\uFFFDsli', undefined, 'M\uFFFDsli'],
])('of a page read as %j, and as %j by the proxy, takes %j', async (own, proxied, text) => {
  vi.stubGlobal('fetch', async (address: string) => {
    const body = address === 'https://a.example/' ? own : proxied;
    return new Response(body, { status: body ? 200 : 500 });
  });
  expect(await fetchViaProxy('https://a.example/', false, false)).toEqual([text, false]);
});
