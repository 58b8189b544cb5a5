import { onTestFinished } from 'vitest';
import { HOST } from '@/core/config/constants';
import { tellAnswer } from '@/core/data/changes';
import { startSending } from '@/core/data/outbox';
import {
  reactiveApolloClient,
  reactiveAuthenticated,
  reactiveCurrentUserId,
  reactiveTokenResponse,
} from '@/core/state/reactiveVariables';
import { type Backend, type Options, startBackend } from '../../backend/server.ts';
import { signIn } from '../../backend/testing.ts';

interface HappyWindow {
  happyDOM: { setURL: (url: string) => void };
}

/** A backend in memory with the demo family. The app's requests reach it until the test ends. */
export async function startTestBackend(options: Options = {}): Promise<Backend> {
  const backend = await startBackend({ demo: true, ...options });
  const network = globalThis.fetch;
  onTestFinished(async () => {
    await forgetEverything();
    globalThis.fetch = network;
    await backend.close();
  });
  // The page comes from the backend, as in a browser: nothing is asked across origins.
  (window as unknown as HappyWindow).happyDOM.setURL(backend.url);
  globalThis.fetch = (address, init) => network(String(address).replace(HOST, backend.url), init);
  return backend;
}

/** Signs in a member of the demo family by first name. */
export function signInAs(backend: Backend, firstName: string): string {
  const person = backend.store
    .table('people')
    .all()
    .find((other) => other.firstName === firstName);
  if (!person) throw new Error(`The demo family has no ${firstName}`);
  const tokens = signIn(backend, person.id);
  reactiveTokenResponse({
    accessToken: tokens.access_token,
    refreshToken: tokens.refresh_token,
    expiresIn: tokens.expires_in,
    issuedAt: Math.floor(Date.now() / 1000),
  });
  reactiveAuthenticated(true);
  reactiveCurrentUserId(person.id);
  startSending();
  return person.id;
}

async function forgetEverything(): Promise<void> {
  reactiveAuthenticated(false);
  reactiveTokenResponse({ accessToken: '', refreshToken: '' });
  await reactiveApolloClient()?.clearStore();
  reactiveApolloClient(undefined);
  // After failures, the next file would wait for long before it tries again.
  tellAnswer();
  localStorage.clear();
}
