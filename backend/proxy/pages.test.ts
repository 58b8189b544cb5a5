import { afterEach, expect, test } from 'vitest';
import { type Backend, startBackend } from '../server.ts';
import { signIn } from '../testing.ts';

let backend: Backend;
afterEach(() => backend.close());

test('signed-in people read pages through the service, the demo pages too, but nothing else of it', async () => {
  backend = await startBackend({ demo: true });
  const { access_token } = signIn(backend, 'person-nora');
  const headers = { authorization: `Bearer ${access_token}` };
  const read = (path: string, init: RequestInit = { headers }) =>
    fetch(`${backend.url}/proxy/raw?url=${encodeURIComponent(`${backend.url}${path}`)}`, init);
  const results = await (await read('/web/search?q=tomato%20soup%20recipes')).text();
  const [, path = ''] = /href="(.+?)"/.exec(results) ?? [];
  expect(await (await read(path)).text()).toContain('"name":"Tomato soup with grilled cheese"');
  expect((await read(path, {})).status).toBe(401);
  expect((await read('/mailbox')).status).toBe(403);
});
