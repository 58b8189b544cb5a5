// Signing in: authorisation codes with PKCE (RFC 6749, 7636), tokens, revocation (RFC 7009).
import { createHash, randomUUID } from 'node:crypto';
import { isTimeZone } from '../dates/dates.ts';
import { type Answer, type Call, html, json, type Route, type Routes, readForm, redirect } from '../http.ts';
import { inTurn } from '../inTurn.ts';
import { askCodePage, FORGOTTEN_PATH, newPasswordPage } from '../pages/forgottenPassword.ts';
import { pageLayout } from '../pages/layout.ts';
import { signInPage } from '../pages/signInPage.ts';
import { findByEmail, isEmail, MIN_PASSWORD, newPerson } from '../people.ts';
import type { Person } from '../records.ts';
import type { Service } from '../service.ts';
import type { Store } from '../storage/store.ts';
import { sendCode, takePassword } from './forgottenPassword.ts';
import { countTry, guesserOf, knownDevice, mayTry } from './guesses.ts';
import { isKnownRedirect } from './redirects.ts';
import { hashPassword, hashToken, isPassword, randomToken } from './secrets.ts';
import { endSession, openSession, personOf, refreshSession } from './sessions.ts';

const CODE_MINUTES = 5;
const noMatch = { error: 'invalid_grant', error_description: 'Please sign in again' };

const fail = (error: string, description: string) => json({ error, error_description: description }, 400);

/** Why no sign-in can start with these parameters. */
function refuse({ url, baseUrl }: Call): string | undefined {
  const query = url.searchParams;
  if (!isKnownRedirect(query.get('redirect_uri') ?? '', baseUrl))
    return "The sign-in came from an address that isn't known here.";
  const complete =
    query.get('response_type') === 'code' && query.get('client_id') && query.get('code_challenge');
  if (!complete || query.get('code_challenge_method') !== 'S256')
    return 'The app sent an incomplete sign-in request.';
}

const refusal = (reason: string) =>
  html(
    pageLayout(
      'Sign in',
      `<h1>This didn't work</h1><p>${reason} Please go back to the app and try again.</p>`,
    ),
    400,
  );

/** A page that belongs to a sign-in. */
const signingIn =
  (route: Route): Route =>
  (call, service) => {
    const reason = refuse(call);
    return reason ? refusal(reason) : route(call, service);
  };

const demoMembers = ({ store, demo }: Service) =>
  demo
    ? store
        .table('people')
        .all()
        .filter((person) => person.demo && person.email)
    : [];

/** Other pages can't put a form into a frame, to make people press what they don't see. */
function showForm(page: string, error?: string): Answer {
  const { headers, ...answer } = html(page, error ? 422 : 200);
  return { ...answer, headers: { ...headers, 'content-security-policy': "frame-ancestors 'none'" } };
}

const showPage = (signUp: boolean): Route =>
  signingIn(({ url }, service) =>
    showForm(signInPage({ signUp, query: url.searchParams, demoMembers: demoMembers(service) })),
  );

function letIn(service: Service, person: Person, query: URLSearchParams): Answer {
  const { headers, ...answer } = redirect(grantCode(service, person, query));
  return { ...answer, headers: { ...headers, 'set-cookie': knownDevice(service.store, person.id) } };
}

const takeForm = (signUp: boolean): Route =>
  signingIn(async (call, service) => {
    const form = await readForm(call);
    const query = call.url.searchParams;
    const { cookie } = call.request.headers;
    const email = (form.get('email') ?? '').trim();
    const password = form.get('password') ?? '';
    const result = form.has('demo')
      ? (demoMembers(service).find(({ id }) => id === form.get('demo')) ??
        'Please choose somebody of the family.')
      : signUp
        ? await inTurn('signing up', () => createAccount(service, email, password, cookie))
        : await checkAccount(service, email, password, cookie);
    if (typeof result !== 'string') return letIn(service, result, query);
    const page = { signUp, query, demoMembers: demoMembers(service), email, error: result };
    return showForm(signInPage(page), result);
  });

/** First comes the address, for a code, then both with the new password. */
const takeNewPassword = signingIn(async (call, service) => {
  const form = await readForm(call);
  const query = call.url.searchParams;
  const { cookie } = call.request.headers;
  const email = (form.get('email') ?? '').trim();
  const code = form.get('code');
  if (code === null) {
    sendCode(service, email);
    return showForm(newPasswordPage({ query, email }));
  }
  const password = form.get('password') ?? '';
  const result =
    tooShort(password) ??
    (await inTurn('signing in', () => takePassword(service, { email, code, password }, cookie)));
  if (typeof result !== 'string') return letIn(service, result, query);
  return showForm(newPasswordPage({ query, email, code, error: result }), result);
});

const checkAccount = (...given: Parameters<typeof checkPassword>) =>
  inTurn('signing in', () => checkPassword(...given));

async function checkPassword(
  { store, now }: Service,
  email: string,
  password: string,
  cookies: string | undefined,
): Promise<Person | string> {
  const person = findByEmail(store, email);
  const guesser = person && guesserOf(store, person.id, cookies);
  if (guesser && !mayTry(store, guesser, now()))
    return 'There were too many wrong passwords. Please try again in a quarter of an hour.';
  const hash = person?.passwordHash;
  if (hash && (await isPassword(password, hash))) {
    // A new password may have come meanwhile.
    const current = store.table('people').get(person.id);
    if (current?.passwordHash === hash) return current;
  }
  if (guesser) countTry(store, guesser, now());
  return "This email and password don't match. Please try again.";
}

const tooShort = (password: string): string | undefined =>
  password.length < MIN_PASSWORD
    ? `Please choose a password with at least ${MIN_PASSWORD} characters.`
    : undefined;

async function createAccount(
  service: Service,
  email: string,
  password: string,
  cookies: string | undefined,
): Promise<Person | string> {
  const { store, now } = service;
  if (!isEmail(email)) return 'Please enter a valid email address.';
  const reason = tooShort(password);
  if (reason) return reason;
  const passwordHash = await hashPassword(password);
  if (!findByEmail(store, email)) return store.table('people').put(newPerson(now(), { email, passwordHash }));
  // The form may have been sent twice, or again as its answer was lost.
  const person = await checkAccount(service, email, password, cookies);
  if (typeof person !== 'string') return person;
  return 'There is an account with this email already. Please sign in instead.';
}

/** A day begins when it does for the device that was used last. */
function followTimeZone(store: Store, personId: string, parameters: URLSearchParams): void {
  const timeZone = parameters.get('timeZone') ?? '';
  if (isTimeZone(timeZone)) store.table('people').update(personId, { timeZone });
}

/** Where the browser goes with the code that the app exchanges for tokens. */
function grantCode({ store, now }: Service, person: Person, query: URLSearchParams): string {
  const code = randomToken();
  const redirectUri = query.get('redirect_uri') ?? '';
  followTimeZone(store, person.id, query);
  store.table('grants').put({
    id: randomUUID(),
    personId: person.id,
    codeHash: hashToken(code),
    codeChallenge: query.get('code_challenge') ?? '',
    redirectUri,
    clientId: query.get('client_id') ?? '',
    expiresAt: new Date(now().getTime() + CODE_MINUTES * 60_000).toISOString(),
  });
  return `${redirectUri}?${new URLSearchParams({ code, state: query.get('state') ?? '' })}`;
}

function exchange({ store, now }: Service, form: URLSearchParams): Answer {
  const [grant] = store.table('grants').where('codeHash', hashToken(form.get('code') ?? ''));
  if (!grant) return json(noMatch, 400);
  // A code is good for one try.
  store.table('grants').delete(grant.id);
  const verifier = createHash('sha256')
    .update(form.get('code_verifier') ?? '')
    .digest('base64url');
  const fits =
    verifier === grant.codeChallenge &&
    form.get('redirect_uri') === grant.redirectUri &&
    form.get('client_id') === grant.clientId &&
    Date.parse(grant.expiresAt) >= now().getTime();
  return fits ? json(openSession(store, grant.personId, now())) : json(noMatch, 400);
}

const notSetUp = (provider: string) => () =>
  json({ error: `Signing in with ${provider} isn't set up here. Please use your email address.` }, 501);

export const oauthRoutes: Routes = {
  'GET /oauth/authorize': showPage(false),
  'GET /oauth/authorize/1': showPage(true),
  'POST /oauth/authorize': takeForm(false),
  'POST /oauth/authorize/1': takeForm(true),
  [`GET ${FORGOTTEN_PATH}` as const]: signingIn(({ url }) => showForm(askCodePage(url.searchParams))),
  [`POST ${FORGOTTEN_PATH}` as const]: takeNewPassword,

  'POST /oauth/token': async (call, service) => {
    const form = await readForm(call);
    const type = form.get('grant_type');
    if (type === 'authorization_code') return exchange(service, form);
    if (type !== 'refresh_token')
      return fail('unsupported_grant_type', 'Only codes and refresh tokens are taken');
    const tokens = refreshSession(service.store, form.get('refresh_token') ?? '', service.now());
    if (!tokens) return json(noMatch, 400);
    const person = personOf(service.store, `Bearer ${tokens.access_token}`, service.now());
    if (person) followTimeZone(service.store, person.id, form);
    return json(tokens);
  },

  'POST /oauth/revoke': async (call, { store }) => {
    endSession(store, (await readForm(call)).get('token') ?? '');
    return json({});
  },

  'POST /api/v1/apple_auth/validate': notSetUp('Apple'),
  'POST /api/v1/google_auth/validate': notSetUp('Google'),
};
