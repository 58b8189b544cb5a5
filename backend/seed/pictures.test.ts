import { expect, test } from 'vitest';
import { startBackend } from '../server.ts';
import { ask, signIn } from '../testing.ts';

test('every picture of the demo family can be seen by its members', async () => {
  const backend = await startBackend({ demo: true });
  const rose = signIn(backend, 'person-rose').access_token;
  const { data } = await ask<{ currentUser: object }>(
    backend,
    rose,
    '{ currentUser { avatarUrl photos { nodes { url } } discussions { coverPhoto { url } } } }',
  );
  const shown = JSON.stringify(data).match(/http[^"]+/g) ?? [];
  const recipePictures = backend.store
    .table('items')
    .all()
    .map(({ recipe }) => recipe?.photoUrl ?? []);
  const addresses = [
    ...shown,
    ...recipePictures.flat().map((url) => url.replace('http://localhost', backend.url)),
  ];
  expect(addresses).toHaveLength(1 + 6 + 4 + 14);
  const answers = await Promise.all(addresses.map((url) => fetch(url)));
  expect(new Set(answers.map(({ status }) => status))).toEqual(new Set([200]));
  await backend.close();
});
