import { mkdtempSync, readdirSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout } from 'node:timers/promises';
import { afterEach, expect, test } from 'vitest';
import { household } from '../household.ts';
import { type Backend, startBackend } from '../server.ts';
import { ask, heldBytes, signIn } from '../testing.ts';

let backend: Backend;
afterEach(() => backend.close());

interface Upload {
  key: string;
  url: string;
  signedUrl: string;
}

async function upload(token: string, input: object = {}): Promise<Upload> {
  const { data } = await ask<{ createDirectUpload: { directUpload: Upload } }>(
    backend,
    token,
    `mutation ($input: CreateDirectUploadInput!) {
      createDirectUpload(input: $input) { directUpload { key url signedUrl } }
    }`,
    {
      input: {
        directUploadInput: { fileName: 'photo.png', fileSize: 3, contentType: 'image/png', ...input },
      },
    },
  );
  return data.createDirectUpload.directUpload;
}

const picture = new Blob(['abc'], { type: 'image/png' });
const put = async (url: string) => (await fetch(url, { method: 'PUT', body: picture })).status;
const statusOf = async (url: string) => (await fetch(url)).status;
const plain = (url: string) => url.split('?')[0] ?? '';

test('files are stored and read by signed addresses, private ones by no other', async () => {
  backend = await startBackend({ demo: true });
  const nora = signIn(backend, 'person-nora').access_token;
  const [shared, hidden] = [await upload(nora), await upload(nora, { photo: true })];
  expect(shared.key).not.toBe(hidden.key);
  expect(await put(plain(shared.url))).toBe(403);
  expect(await put(shared.signedUrl)).toBe(403);
  expect(await put(shared.url)).toBe(200);
  expect(await put(hidden.url)).toBe(200);
  const read = await fetch(hidden.signedUrl);
  expect([await read.text(), read.headers.get('content-type')]).toEqual(['abc', 'image/png']);
  expect(read.headers.get('access-control-allow-origin')).toBe('*');
  expect(await statusOf(plain(shared.url))).toBe(200);
  expect(await statusOf(plain(hidden.url))).toBe(403);
  const cropped = (source: string) => statusOf(`${backend.url}/images/${encodeURIComponent(source)}?ar=1:1`);
  expect(await cropped(hidden.signedUrl)).toBe(200);
  expect(await cropped(plain(hidden.url))).toBe(403);
  expect(await cropped('https://example.com/a.png')).toBe(403);
  expect(await statusOf(hidden.signedUrl.replace(hidden.key, shared.key))).toBe(200);
  expect(await statusOf(shared.signedUrl.replace(shared.key, hidden.key))).toBe(403);
});

test('what is too large is refused with an answer, a film before it is sent', async () => {
  backend = await startBackend();
  const { status } = await fetch(`${backend.url}/oauth/token`, { method: 'POST', body: 'x'.repeat(30e6) });
  expect(status).toBe(413);
  const film = { fileName: 'film.mp4', fileSize: 300e6, contentType: 'video/mp4' };
  const send = () =>
    household('2027-05-12T14:00:00Z').ask('ann', 'CreateDirectUpload', {
      input: { directUploadInput: film },
    });
  expect(send).toThrow('choose a smaller one');
});

test('a file is served as what its bytes arrived as, also part by part', async () => {
  backend = await startBackend({ demo: true });
  const { url, signedUrl } = await upload(signIn(backend, 'person-nora').access_token);
  await fetch(url, { method: 'PUT', headers: { 'content-type': 'application/pdf' }, body: '0123456789' });
  const read = async (range: string) => {
    const response = await fetch(signedUrl, { headers: { range } });
    return [response.status, response.headers.get('content-range'), await response.text()];
  };
  expect((await fetch(signedUrl)).headers.get('content-type')).toBe('application/pdf');
  expect(await read('bytes=0-1')).toEqual([206, 'bytes 0-1/10', '01']);
  expect(await read('bytes=8-')).toEqual([206, 'bytes 8-9/10', '89']);
  expect(await read('bytes=-3')).toEqual([206, 'bytes 7-9/10', '789']);
  expect((await read('bytes=10-'))[0]).toBe(416);
});

test('a photo that somebody sends is theirs alone until their family has it', async () => {
  backend = await startBackend({ demo: true });
  const people = backend.store.table('people');
  const nora = people.get('person-nora');
  if (nora) people.put({ ...nora, id: 'stranger', email: 'x@example.com' });
  const token = signIn(backend, 'person-nora').access_token;
  const { key, url } = await upload(token, { photo: true });
  await put(url);
  const signed = async (personId?: string) => {
    const token = personId && signIn(backend, personId).access_token;
    const response = await fetch(`${backend.url}/api/v1/file_signing`, {
      method: 'POST',
      headers: { authorization: `Bearer ${token}` },
      body: JSON.stringify({ keys: [key] }),
    });
    const { signed_url } = (await response.json()) as { signed_url?: string };
    return signed_url ? statusOf(signed_url) : response.status;
  };
  const all = async () => [await signed('person-sam'), await signed('stranger'), await signed()];
  expect(await all()).toEqual([404, 404, 401]);
  await ask(backend, token, `mutation { createPhoto(input: { input: { key: "${key}" } }) { photo { id } } }`);
  expect(await all()).toEqual([200, 404, 401]);
});

test('a file that takes long replaces nothing that came meanwhile, and arrives nowhere once its sender is out', async () => {
  backend = await startBackend({ demo: true });
  const token = signIn(backend, 'person-rose').access_token;
  const begin = async (url: string) => {
    const { readable, writable } = new TransformStream<Uint8Array, Uint8Array>();
    const writer = writable.getWriter();
    const answer = fetch(url, { method: 'PUT', body: readable, duplex: 'half' } as RequestInit);
    await writer.write(Buffer.from('x'));
    return async () => {
      await writer.close();
      return (await answer).status;
    };
  };
  const cover = await upload(token, { photo: true });
  const finish = await begin(cover.url);
  expect([await put(cover.url), await finish()]).toEqual([200, 409]);
  expect(await (await fetch(cover.signedUrl)).text()).toBe('abc');

  const memberships = backend.store.table('memberships').where('personId', 'person-rose');
  const { url } = await upload(token, { discussionId: memberships[0]?.folderId });
  const finishLate = await begin(url);
  for (const { id } of memberships) backend.store.table('memberships').delete(id);
  expect(await finishLate()).toBe(403);
});

test('films are held by the disk, not by the memory, while they are sent and watched; half a film leaves nothing', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'files-'));
  const start = () => startBackend({ file: join(folder, 'tarvo.db'), demo: true });
  backend = await start();
  const { url, signedUrl } = await upload(signIn(backend, 'person-nora').access_token);
  const files = join(folder, 'files');
  const sizes = () => readdirSync(files).map((name) => statSync(join(files, name)).size);
  const MB = Buffer.alloc(1e6);
  const line = new AbortController();
  async function* film(hangs: boolean) {
    for (let count = 0; count < 40; count += 1) yield MB;
    if (hangs) await setTimeout(60_000, undefined, { signal: line.signal });
  }
  const send = (hangs: boolean) =>
    fetch(url, { method: 'PUT', body: film(hangs), duplex: 'half', signal: line.signal } as never);
  const cutOff = send(true).catch(() => 'cut off');
  await expect.poll(sizes).toEqual([40e6]);
  expect((await send(false)).status).toBe(200);
  line.abort();
  expect(await cutOff).toBe('cut off');
  await expect.poll(sizes).toEqual([40e6]);

  const before = heldBytes();
  const watched = await Promise.all([1, 2, 3].map(() => fetch(signedUrl)));
  await expect.poll(() => heldBytes() - before).toBeLessThan(20e6);
  for (const { body } of watched) await body?.cancel();

  writeFileSync(join(files, 'on-its-way.new'), 'x');
  await backend.close();
  backend = await start();
  expect(sizes()).toEqual([40e6]);
  rmSync(folder, { recursive: true });
});
