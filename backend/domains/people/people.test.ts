import { afterEach, beforeEach, expect, test } from 'vitest';
import { newPerson } from '../../people.ts';
import { type Backend, startBackend } from '../../server.ts';
import { LARGEST_SHARE } from '../../storage/shares.ts';
import { ask, signIn } from '../../testing.ts';

let backend: Backend;
let time: Date;
const later = (seconds: number) => {
  time = new Date(time.getTime() + seconds * 1000);
};

beforeEach(async () => {
  time = new Date('2026-03-02T09:00:00Z');
  backend = await startBackend({ demo: true, now: () => time });
  const ann = { id: 'ann', firstName: 'Ann', email: 'ann@example.com' };
  backend.store.table('people').put(newPerson(time, ann));
});
afterEach(() => backend.close());

const as = async (personId: string, query: string, variables = {}) => {
  const { data, errors } = await ask(backend, signIn(backend, personId).access_token, query, variables);
  return errors?.[0]?.message ?? data;
};

const send = () => as('ann', 'mutation { sendConfirmationCode(input: { codeType: Email }) { success } }');
const confirm = (code: string) =>
  as(
    'ann',
    'mutation ($code: String!) { confirmConfirmationCode(input: { code: $code, codeType: Email }) { user { emailConfirmed } } }',
    { code },
  );
const letter = () => backend.service.mailbox.letters[0]?.code ?? '';

test('an address is confirmed by the newest code that was sent to it', async () => {
  await send();
  const old = letter();
  expect(await send()).toBe('Validation failed: Please wait before sending another confirmation code');
  later(31);
  await send();
  if (old !== letter()) expect(await confirm(old)).toBe('Validation failed: Code does not match');
  const moveTo = (email: string) =>
    as('ann', `mutation { editUser(input: { user: { email: "${email}" } }) { user { id } } }`);
  await moveTo('new@example.com');
  expect(await confirm(letter())).toBe('Validation failed: Code does not match');
  await send();
  expect(backend.service.mailbox.letters[0]?.to).toBe('new@example.com');
  for (const _ of ['first', 'after a lost answer'])
    expect(await confirm(letter())).toEqual({ confirmConfirmationCode: { user: { emailConfirmed: true } } });
  for (const email of ['ann@example.com', 'new@example.com']) await moveTo(email);
  expect(await confirm(letter())).toBe('Validation failed: Code does not match');
});

test('an address can be confirmed, whatever strangers have stored', async () => {
  const { store } = backend;
  const name = 'x'.repeat(LARGEST_SHARE - 100);
  store.transaction(() => store.table('families').put({ id: 'f', name, makerId: 'x' }), {
    id: 'stranger',
    emailConfirmed: false,
  });
  await send();
  expect(await confirm(letter())).toEqual({ confirmConfirmationCode: { user: { emailConfirmed: true } } });
});

test('guessing a code ends after a few tries', async () => {
  await send();
  const code = letter();
  for (let guess = 0; guess < 10; guess++) await confirm(code === '000000' ? '111111' : '000000');
  expect(await confirm(code)).toBe('Validation failed: Code does not match');
});

test('an invitation opens its folders once, and only for three days', async () => {
  const made = await as(
    'person-nora',
    'mutation { createDiscussion(input: { name: "Home" }) { discussion { id } } }',
  );
  const { id } = (made as unknown as { createDiscussion: { discussion: { id: string } } }).createDiscussion
    .discussion;
  const invite = async () => {
    await as(
      'person-nora',
      `mutation { createInviteToken(input: { discussionIds: ["${id}"] }) { inviteToken { url } } }`,
    );
    return backend.store.table('invites').all().at(-1)?.token;
  };
  const accept = (person: string, token?: string) =>
    as(
      person,
      `mutation { editInviteToken(input: { token: "${token}", status: accepted }) { inviteToken { status } } }`,
    );

  const old = await invite();
  later(72 * 3600);
  expect(await accept('ann', old)).toBe('This invite link is no longer available.');
  const token = await invite();
  expect(await accept('person-nora', token)).toBe('This invite is your own.');
  for (const _ of ['first', 'after a lost answer'])
    expect(await accept('ann', token)).toEqual({ editInviteToken: { inviteToken: { status: 'accepted' } } });
  expect(await accept('person-sam', token)).toBe('This invite link is no longer available.');
  const inFamilyChat = await invite();
  await accept('ann', inFamilyChat);
  expect(await accept('person-sam', inFamilyChat)).toHaveProperty('editInviteToken');
  expect(await as('ann', '{ currentUser { discussions { id } currentFamily { name } } }')).toEqual({
    currentUser: { discussions: [{ id }], currentFamily: { name: 'Parker Household' } },
  });

  // Who came by a link has no business with the family's photos and children once the last folder is left, whatever
  // folders of their own they have.
  await as(
    'ann',
    'mutation { createDiscussion(input: { name: "Own", userIds: ["person-leo"] }) { discussion { id } } }',
  );
  await as(
    'person-nora',
    `mutation { destroyUserDiscussion(input: { discussionId: "${id}", userIds: ["ann"] }) { discussion { id } } }`,
  );
  expect(await as('ann', '{ currentUser { discussions { id } currentFamily { name } } }')).toEqual({
    currentUser: { discussions: [{ id: expect.any(String) }], currentFamily: null },
  });
});

test('a deleted account leaves its shared folders to the others', async () => {
  const create = (name: string, userIds: string[]) =>
    as(
      'person-nora',
      'mutation ($input: CreateDiscussionInput!) { createDiscussion(input: $input) { discussion { id } } }',
      { input: { name, userIds } },
    );
  await create('Shared', ['person-sam']);
  await create('Own', []);
  const token = signIn(backend, 'person-nora').access_token;
  await as('person-nora', 'mutation { destroyUser(input: {}) { userId } }');
  expect((await ask(backend, token, '{ currentUser { id } }')).errors).toHaveLength(1);
  const names = backend.store.table('folders').all();
  expect(names.find(({ name }) => name === 'Shared')?.ownerId).toBe('person-sam');
  expect(names.some(({ name }) => name === 'Own')).toBe(false);
  const assigned = backend.store
    .table('items')
    .all()
    .flatMap(({ assigneeIds }) => assigneeIds);
  expect([assigned.includes('person-sam'), assigned.includes('person-nora')]).toEqual([true, false]);
});

test('the photo of a deleted person is gone, the photos of their family stay open to it', async () => {
  const portrait = backend.store
    .table('people')
    .get('person-nora')
    ?.avatarUrl?.replace('http://localhost', backend.url);
  const { status } = await fetch(portrait ?? '');
  await as('person-nora', 'mutation { destroyUser(input: {}) { userId } }');
  expect([status, (await fetch(portrait ?? '')).status]).toEqual([200, 404]);
  const [photo] = backend.store.table('photos').all();
  const signed = await fetch(`${backend.url}/api/v1/file_signing`, {
    method: 'POST',
    headers: { authorization: `Bearer ${signIn(backend, 'person-sam').access_token}` },
    body: JSON.stringify({ keys: photo?.key }),
  });
  expect(signed.status).toBe(200);
});

test('a child leaves a folder by a parent who does not own it, a friend only by the owner', async () => {
  const folder = backend.store
    .table('folders')
    .all()
    .find(({ name }) => name.includes('School'));
  const remove = (userId: string) =>
    as(
      'person-sam',
      `mutation { destroyUserDiscussion(input: { discussionId: "${folder?.id}", userIds: ["${userId}"] }) { deleted } }`,
    );
  expect(await remove('person-maya')).toBe('Only the owner of a folder can remove others from it.');
  expect(await remove('person-leo')).toEqual({ destroyUserDiscussion: { deleted: true } });
});

test('a page that knows who opens it does so once', async () => {
  const made = await as(
    'person-nora',
    'mutation { createAuthenticatedWebviewToken(input: {}) { authenticatedWebviewToken } }',
  );
  const { authenticatedWebviewToken: token } = (
    made as unknown as { createAuthenticatedWebviewToken: { authenticatedWebviewToken: string } }
  ).createAuthenticatedWebviewToken;
  const open = async () => {
    const page = await fetch(
      `${backend.url}/webview/nylas_accounts/new?authenticated_webview_token=${token}`,
    );
    return [page.status, (await page.text()).includes('Hello Nora')];
  };
  expect([await open(), await open()]).toEqual([
    [200, true],
    [403, false],
  ]);
});

test('whoever switches off "a reminder to plan" hears no more of folders, or of meal plans', async () => {
  const reminders = async () => {
    const answer = await as('person-nora', '{ currentUser { reminders { path } } }');
    const { currentUser } = answer as unknown as { currentUser: { reminders: { path: string }[] } };
    return currentUser.reminders.map(({ path }) => path);
  };
  const switchOff = (name: string) =>
    as(
      'person-nora',
      `mutation { editPushNotificationSetting(input: { pushNotificationSetting: { ${name}: false } }) { __typename } }`,
    );
  const [folder, plan] = await reminders();
  await switchOff('discussionReminders');
  expect(await reminders()).toEqual([plan]);
  await switchOff('listReminders');
  expect([folder, ...(await reminders())]).toEqual([folder]);
});
