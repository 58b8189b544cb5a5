import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { gzipSync } from 'node:zlib';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { guardedFetch, hostsOfTests } from './guardedFetch.ts';

let server: Server;
let site: string;
beforeAll(async () => {
  server = createServer(({ url, headers }, response) => {
    const target = url?.split('?to=')[1];
    if (target) response.writeHead(302, { location: decodeURIComponent(target) }).end();
    else if (url === '/packed')
      response.writeHead(200, { 'content-encoding': 'gzip' }).end(gzipSync('a'.repeat(3000)));
    else if (url === '/slow') response.writeHead(200).write('a');
    else response.writeHead(url === '/gone' ? 404 : 200).end(`Hello ${headers['user-agent']}`);
  });
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  site = `http://pages.localhost:${(server.address() as AddressInfo).port}`;
  hostsOfTests.add('pages.localhost');
});
afterAll(() => {
  hostsOfTests.delete('pages.localhost');
  server.closeAllConnections();
  server.close();
});

it.each([
  'http://127.0.0.1/',
  'http://2130706433/',
  'http://0x7f.1/',
  'http://192.168.1.1/',
  'http://169.254.169.254/latest/meta-data',
  'http://[::1]/',
  'http://[::ffff:10.0.0.1]/',
  'http://[fe80::1]/',
  'http://[fd12::1]/',
  'http://localhost/',
])('refuses %s, also after a redirect', async (address) => {
  await expect(guardedFetch(address)).rejects.toMatchObject({ status: 403 });
  await expect(guardedFetch(`${site}/?to=${encodeURIComponent(address)}`)).rejects.toMatchObject({
    status: 403,
  });
});

it.each(['file:///etc/passwd', 'ftp://a.example', 'about:blank', 'soup'])('takes no %s', async (address) => {
  await expect(guardedFetch(address)).rejects.toMatchObject({ status: 400 });
});

it('follows redirects and passes on what the page answers', async () => {
  const found = await guardedFetch(`${site}/?to=/page`, { headers: { 'user-agent': 'Nora' } });
  expect([found.status, found.url, found.body.toString()]).toEqual([200, `${site}/page`, 'Hello Nora']);
  expect((await guardedFetch(`${site}/gone`)).status).toBe(404);
  await expect(guardedFetch(`${site}/?to=%2F%3Fto%3D%252F`)).resolves.toMatchObject({ status: 200 });
});

it('ends what is too large or too slow', async () => {
  expect((await guardedFetch(`${site}/packed`)).body).toHaveLength(3000);
  await expect(guardedFetch(`${site}/packed`, { maxBytes: 2000 })).rejects.toMatchObject({ status: 413 });
  await expect(guardedFetch(`${site}/slow`, { maxMs: 50 })).rejects.toMatchObject({ status: 504 });
});
