import { spawnSync } from 'node:child_process';
import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { gzipSync } from 'node:zlib';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { guardedFetch, hostsOfTests, isClosed } from './guardedFetch.ts';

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

it.each([
  ['93.184.216.34', false],
  ['2606:2800:21f:cb07:6820:80da:af6b:8b2c', false],
  ['::ffff:93.184.216.34', false],
  ['::ffff:192.168.1.1', true],
  ['100.100.0.1', true],
])('knows whether %s is closed to others: %s', (address, closed) => {
  expect(isClosed(address)).toBe(closed);
});

/** A network of one's own, with another computer at a public address. */
const inOwnNetwork = (script: string, ...args: string[]) =>
  // With processes of its own, so that none outlives the test.
  spawnSync('unshare', ['-rmnpf', '--mount-proc', '--kill-child', 'sh', '-ec', script, 'sh', ...args], {
    encoding: 'utf8',
    timeout: 15_000,
    killSignal: 'SIGKILL',
  });

const PREPARE = `unshare -n sleep 20 >/dev/null 2>&1 &
other=$!
until [ "$(readlink /proc/$other/ns/net)" != "$(readlink /proc/self/ns/net)" ]; do sleep 0.01; done
ip link add here type veth peer name there netns $other
ip address add 203.0.113.8/24 dev here
ip link set here up
nsenter -t $other -n sh -c 'ip address add 203.0.113.7/24 dev there && ip link set there up'
mount -t tmpfs tmpfs /mnt
echo '203.0.113.7 recipes.example' > /mnt/hosts
mount --bind /mnt/hosts /etc/hosts`;
const mayMakeNetworks = inOwnNetwork(PREPARE).status === 0;

it.skipIf(!mayMakeNetworks)(
  'reads a page at a public address, but none of its own (skipped without a network)',
  () => {
    const serve = `require('node:http').createServer((_, answer) => answer.end('Pancakes')).listen(80)`;
    const read = `
    import { guardedFetch } from ${JSON.stringify(new URL('guardedFetch.ts', import.meta.url).href)};
    const read = (address) => guardedFetch(address).then(({ body }) => String(body), ({ status }) => status);
    while ((await read('http://203.0.113.7/')) === 502);
    for (const host of ['recipes.example', '203.0.113.7', '203.0.113.8'])
      console.log(await read('http://' + host + '/'));`;
    const { stdout, stderr } = inOwnNetwork(
      `${PREPARE}
    nsenter -t $other -n "$1" --eval "$2" >/dev/null 2>&1 &
    "$1" --input-type=module --eval "$3"`,
      process.execPath,
      serve,
      read,
    );
    expect(stdout, stderr).toBe('Pancakes\nPancakes\n403\n');
  },
);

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
