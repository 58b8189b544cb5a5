import { expect, test } from 'vitest';
import { filesInMemory } from '../files/files.ts';
import { Mailbox } from '../mailbox.ts';
import { newPerson } from '../people.ts';
import type { Upload } from '../records.ts';
import { Service } from '../service.ts';
import { openSession, refreshSession } from '../signIn/sessions.ts';
import { tidy } from './housekeeping.ts';

test('files that nothing shows go after a while; those in use and whoever is signed in stay', async () => {
  let time = new Date('2026-03-05T15:00:00Z');
  const files = filesInMemory();
  const service = new Service({
    file: ':memory:',
    files,
    now: () => time,
    demo: false,
    mailbox: new Mailbox(false),
  });
  const { store } = service;
  store.table('people').put(newPerson(time, { id: 'ann' }));
  const keys = ['used', 'unused', 'left behind'].map((id, index) => {
    const key = `3f1e6a52-0000-4000-8000-00000000000${index}.png`;
    const upload: Upload = {
      id,
      key,
      contentType: 'image/png',
      folderIds: [],
      public: true,
      stored: true,
      personId: id === 'left behind' ? 'somebody who is gone' : 'ann',
      createdAt: time.toISOString(),
    };
    store.table('uploads').put(upload);
    return key;
  });
  for (const id of ['used', 'unused', 'left behind']) await files.write(id, new Blob([id]).stream());
  const body = `<img src="http://localhost/images/http%3A%2F%2Flocalhost%2F${keys[0]}%3Fa=1">`;
  store.table('families').put({ id: 'f', name: body, makerId: 'ann' });
  const { refresh_token } = openSession(store, 'ann', time);
  const uploads = () =>
    store
      .table('uploads')
      .all()
      .map(({ id }) => id);

  tidy(service);
  expect(uploads()).toEqual(['used', 'unused']);
  expect(await files.read('left behind')).toBeUndefined();
  time = new Date('2026-03-15T15:00:00Z');
  tidy(service);
  expect(uploads()).toEqual(['used']);
  expect([await files.read('used'), await files.read('unused')]).toEqual([expect.anything(), undefined]);
  const next = refreshSession(store, refresh_token, time);
  refreshSession(store, next?.refresh_token ?? '', time);
  time = new Date('2026-03-17T15:00:00Z');
  tidy(service);
  expect(store.table('sessions').size).toBe(2);
  expect(refreshSession(store, next?.refresh_token ?? '', time)).toBeDefined();
});
