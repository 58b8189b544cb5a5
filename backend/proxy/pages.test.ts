import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { afterEach, expect, test } from 'vitest';
import { type Backend, startBackend } from '../server.ts';
import { signIn } from '../testing.ts';
import { hostsOfTests } from './guardedFetch.ts';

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

test.each([
  ['text/html; charset=ISO-8859-1', '<p>M\xfcsli'],
  ['text/html', '<meta http-equiv="Content-Type" content="text/html; charset=windows-1252"><p>M\xfcsli'],
  ['text/html', '<p>M\xfcsli'],
  ['text/html', '<p>M\xc3\xbcsli'],
  ['text/html; charset=none', '<meta charset="latin1"><p>M\xc3\xbcsli'],
])('keeps the umlauts of a page of type %s: %s', async (type, page) => {
  const site = createServer((_, answer) => {
    answer.writeHead(200, { 'content-type': type }).end(Buffer.from(page, 'latin1'));
  });
  await new Promise<void>((resolve) => site.listen(0, '127.0.0.1', resolve));
  hostsOfTests.add('umlauts.localhost');
  backend = await startBackend({ demo: true });
  const headers = { authorization: `Bearer ${signIn(backend, 'person-nora').access_token}` };
  const address = `http://umlauts.localhost:${(site.address() as AddressInfo).port}`;
  const answer = await fetch(`${backend.url}/proxy/raw?url=${encodeURIComponent(address)}`, { headers });
  expect(await answer.text()).toContain('Müsli');
  hostsOfTests.delete('umlauts.localhost');
  site.close();
});
