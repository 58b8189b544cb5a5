import { createHash } from 'node:crypto';
import { afterEach, expect, test, vi } from 'vitest';
import { newPerson } from '../people.ts';
import { type Backend, startBackend } from '../server.ts';
import { ask } from '../testing.ts';

const verifier = 'a-verifier-that-only-the-app-knows-0123456789';
const app = { client_id: 'tarvo-app', redirect_uri: 'http://localhost:8081/auth' };
const request = {
  ...app,
  response_type: 'code',
  state: 'abc',
  code_challenge: createHash('sha256').update(verifier).digest('base64url'),
  code_challenge_method: 'S256',
};
const account = { email: 'ann@example.com', password: 'correct horse' };

let backend: Backend;
let time = new Date('2026-03-02T09:00:00Z');
afterEach(() => backend.close());

const start = async (demo = false, printLetters = false) => {
  backend = await startBackend({ demo, printLetters, now: () => time });
};

const post = (path: string, form: Record<string, string>) =>
  fetch(`${backend.url}${path}`, { method: 'POST', body: new URLSearchParams(form), redirect: 'manual' });

const authorize = (
  form: Record<string, string>,
  { signUp = false, ...other }: Record<string, unknown> = {},
) =>
  post(
    `/oauth/authorize${signUp ? '/1' : ''}?${new URLSearchParams({ ...request, ...other } as typeof request)}`,
    form,
  );

const token = async (form: Record<string, string>) =>
  (await post('/oauth/token', { ...app, ...form })).json();

async function codeFor(form: Record<string, string>, options = {}): Promise<string> {
  const to = new URL((await authorize(form, options)).headers.get('location') ?? '');
  expect(to.origin + to.pathname).toBe(app.redirect_uri);
  expect(to.searchParams.get('state')).toBe('abc');
  return to.searchParams.get('code') ?? '';
}

const exchange = (code: string, code_verifier = verifier) =>
  token({ grant_type: 'authorization_code', code, code_verifier });

test('an account is created once and signs in with its password only', async () => {
  await start();
  const { access_token } = await exchange(await codeFor(account, { signUp: true }));
  const { data } = await ask(backend, access_token, '{ currentUser { email onboarded } }');
  expect(data).toEqual({ currentUser: { email: account.email, onboarded: false } });
  // The form was sent again, as its answer was lost.
  expect((await authorize(account, { signUp: true })).status).toBe(303);
  for (const signUp of [true, false])
    expect((await authorize({ ...account, password: 'wrong horse' }, { signUp })).status).toBe(422);
  expect((await exchange(await codeFor(account, { timeZone: 'Asia/Tokyo' }))).access_token).toBeTruthy();
  const { refresh_token } = await exchange(await codeFor(account, { timeZone: 'Nowhere' }));
  const timeZone = () => backend.store.table('people').all()[0]?.timeZone;
  expect(timeZone()).toBe('Asia/Tokyo');
  await token({ grant_type: 'refresh_token', refresh_token, timeZone: 'Europe/Berlin' });
  expect(timeZone()).toBe('Europe/Berlin');
  expect(JSON.stringify(backend.store.table('people').all())).not.toContain(account.password);
});

test('a new password ends a sign-in that has only begun with the old one', async () => {
  await start();
  const { access_token } = await exchange(await codeFor(account, { signUp: true }));
  const begun = await codeFor(account);
  const passwords = 'password: "another horse", passwordConfirmation: "another horse"';
  await ask(
    backend,
    access_token,
    `mutation { editUser(input: { user: { ${passwords} } }) { user { id } } }`,
  );
  expect(await exchange(begun)).toMatchObject({ error: 'invalid_grant' });
  expect(await ask(backend, access_token, '{ currentUser { email } }')).toHaveProperty('data.currentUser');
});

test('a crowd that signs up at once makes one account of each address, and holds up nobody who signs in', async () => {
  await start();
  await authorize(account, { signUp: true });
  const ended: string[] = [];
  const signUp = (email: string) =>
    authorize({ ...account, email }, { signUp: true }).then(({ status }) => ended.push(`${status}`));
  const crowd = Array.from({ length: 12 }, (_, index) => signUp(`friend${index % 6}@example.com`));
  await authorize(account).then(() => ended.push('signed in'));
  expect(ended.length).toBeLessThan(12);
  await Promise.all(crowd);
  expect(ended.filter((status) => status === '303')).toHaveLength(12);
  expect(backend.store.table('people').size).toBe(7);
});

test('whoever guesses at a password has to pause, its owner at home has not, and nobody frames the page', async () => {
  await start();
  const known = await authorize(account, { signUp: true });
  for (let guess = 0; guess < 10; guess++) await authorize({ ...account, password: `horse ${guess}` });
  const [cookie = ''] = known.headers.get('set-cookie')?.split(';') ?? [];
  const atHome = {
    method: 'POST',
    body: new URLSearchParams(account),
    redirect: 'manual',
    headers: { cookie },
  } as const;
  expect((await fetch(`${backend.url}/oauth/authorize?${new URLSearchParams(request)}`, atHome)).status).toBe(
    303,
  );
  const refused = await authorize(account);
  expect([refused.status, await refused.text()]).toEqual([422, expect.stringContaining('too many')]);
  expect(refused.headers.get('content-security-policy')).toContain("frame-ancestors 'none'");
  time = new Date(time.getTime() + 20 * 60_000);
  expect((await authorize(account)).status).toBe(303);
});

const later = (minutes: number) => {
  time = new Date(time.getTime() + minutes * 60_000);
};

/** What the page for a forgotten password answers. */
async function askNewPassword(form: Record<string, string>, cookie = '') {
  const response = await fetch(`${backend.url}/oauth/authorize/password?${new URLSearchParams(request)}`, {
    method: 'POST',
    body: new URLSearchParams(form),
    redirect: 'manual',
    headers: { cookie },
  });
  return { status: response.status, text: await response.text() };
}

async function newCode(): Promise<string> {
  const terminal = vi.spyOn(console, 'log').mockReturnValue();
  await askNewPassword({ email: account.email });
  const line = String(terminal.mock.calls.at(-1));
  terminal.mockRestore();
  expect(line).toContain(account.email);
  return line.match(/\d+$/)?.[0] ?? '';
}

test('a forgotten password gives way to a new one by a code that stands in the terminal alone', async () => {
  await start(true, true);
  const { access_token } = await exchange(await codeFor(account, { signUp: true }));
  const old = await newCode();
  later(31);
  const renewed = { ...account, password: 'another horse' };
  expect(await askNewPassword({ ...renewed, code: old })).toMatchObject({ status: 422 });
  const code = await newCode();
  expect(await (await fetch(`${backend.url}/mailbox`)).text()).not.toContain(code);
  expect(await askNewPassword({ ...account, password: 'short', code })).toMatchObject({ status: 422 });
  // Pressed twice.
  const answers = await Promise.all([1, 2].map(() => askNewPassword({ ...renewed, code })));
  expect(answers.map(({ status }) => status)).toEqual([303, 303]);
  expect((await ask(backend, access_token, '{ currentUser { id } }')).errors).toHaveLength(1);
  expect([(await authorize(account)).status, (await authorize(renewed)).status]).toEqual([422, 303]);
  expect(await askNewPassword({ ...account, code })).toMatchObject({ status: 422 });
});

test('a page for a new password tells no stranger who has an account, nor lets them guess or keep its owner out', async () => {
  await start(false, true);
  const [cookie = ''] =
    (await authorize(account, { signUp: true })).headers.get('set-cookie')?.split(';') ?? [];
  const code = await newCode();
  later(1);
  // A stranger's request doesn't spoil the code that its owner is typing.
  expect(await newCode()).toBe(code);
  const renewed = { ...account, password: 'another horse' };
  const nobody = 'bob@example.com';
  for (const form of [{}, ...Array(10).fill({ ...renewed, code: '0' })]) {
    const { status, text } = await askNewPassword({ ...form, email: account.email });
    const stranger = await askNewPassword({ ...form, email: nobody });
    expect(stranger).toEqual({ status, text: text.replaceAll(account.email, nobody) });
  }
  expect(await askNewPassword({ ...renewed, code })).toMatchObject({ status: 422 });
  expect(await askNewPassword({ ...renewed, code }, cookie)).toMatchObject({ status: 303 });
});

test('a code is worthless without its verifier, and after one use', async () => {
  await start(true);
  const stolen = await codeFor({ demo: 'person-nora' });
  expect(await exchange(stolen, 'another')).toMatchObject({ error: 'invalid_grant' });
  expect(await exchange(stolen)).toMatchObject({ error: 'invalid_grant' });
  const code = await codeFor({ demo: 'person-nora' });
  expect(await exchange(code)).toMatchObject({ token_type: 'bearer', expires_in: 30 * 86_400 });
  expect(await exchange(code)).toMatchObject({ error: 'invalid_grant' });
});

test.each([
  ['tarvo://auth', true],
  ['exp://127.0.0.1:8081/--/auth', true],
  ['exp://evil.example/--/auth', false],
  ['https://evil.example/auth', false],
  ['http://localhost.evil.example/auth', false],
  ['http://localhost:8081/auth?next=//evil.example', false],
  ['http://localhost:8081/elsewhere', false],
  ['javascript:alert(1)', false],
])('a sign-in that leads to %s: %s', async (redirect_uri, known) => {
  await start(true);
  const response = await authorize({ demo: 'person-nora' }, { redirect_uri });
  expect(response.status).toBe(known ? 303 : 400);
});

test('nobody signs in by a tap once the demo is off', async () => {
  await start();
  backend.store
    .table('people')
    .put(newPerson(time, { id: 'person-nora', email: 'nora@parker.example', demo: true }));
  expect((await authorize({ demo: 'person-nora' })).status).toBe(422);
});

test('several refreshes at once all give good tokens; revoking ends them all', async () => {
  await start(true);
  const first = await exchange(await codeFor({ demo: 'person-sam' }));
  const refresh = (refresh_token: string) => token({ grant_type: 'refresh_token', refresh_token });
  time = new Date(time.getTime() + 31 * 86_400_000);
  const me = (bearer: string) => ask(backend, bearer, '{ currentUser { id } }');
  expect(await me(first.access_token)).toMatchObject({
    errors: [{ message: 'Authenticated user required' }],
  });
  const pairs = await Promise.all([refresh(first.refresh_token), refresh(first.refresh_token)]);
  for (const { access_token } of pairs)
    expect(await me(access_token)).toEqual({ data: { currentUser: { id: 'person-sam' } } });

  // Both answers may have been lost before a fortnight without reception.
  const wait = (days: number) => {
    time = new Date(time.getTime() + days * 86_400_000);
  };
  wait(14);
  const held = await refresh(first.refresh_token);
  await refresh(held.refresh_token);
  wait(2);
  expect(await refresh(first.refresh_token)).toMatchObject({ error: 'invalid_grant' });
  const last = await refresh(held.refresh_token);
  expect((await post('/oauth/revoke', { token: last.access_token })).status).toBe(200);
  expect((await post('/oauth/revoke', { token: last.access_token })).status).toBe(200);
  expect(await refresh(last.refresh_token)).toMatchObject({ error: 'invalid_grant' });
  expect(await refresh(pairs[1].refresh_token)).toMatchObject({ error: 'invalid_grant' });
});
