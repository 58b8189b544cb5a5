// What the journeys start from: the built app and a backend of their own, signed in as a member of the demo family.
import { setTimeout } from 'node:timers/promises';
import { test as base, type Page } from '@playwright/test';
import { type Backend, startBackend } from '../backend/server.ts';
import type { Tokens } from '../backend/signIn/sessions.ts';
import { signIn } from '../backend/testing.ts';

export { expect } from '@playwright/test';

/** Of the demo family; or the id of somebody whom the test has added. */
type Member = 'nora' | 'sam' | 'maya' | 'rose' | (string & {});

interface App {
  backend: Backend;
  /** Opens the app in the test's page, signed in as Nora, on the address given. */
  open: (path?: string) => Promise<Page>;
  /** Opens the app in a browser of its own, for a journey of two people. */
  openAs: (member: Member, path?: string) => Promise<Page>;
}

// Every journey begins on the same Wednesday in spring, so that none depends on the day it is run.
const ahead = Date.parse('2027-05-12T14:00:00Z') - Date.now();
export const now = () => new Date(Date.now() + ahead);

/** A real service is far away: what works on a fast line only doesn't work. */
const ANSWER_MS = 200;

/** Puts the clock of a page forward; it goes on from there. */
export function putForward(milliseconds: number): void {
  const Clock = Date;
  globalThis.Date = class extends Clock {
    constructor(...parts: unknown[]) {
      super(...((parts.length > 0 ? parts : [Clock.now() + milliseconds]) as [number]));
    }
    static override now = () => Clock.now() + milliseconds;
    /** Copies that the browser makes are dates as well. */
    static override [Symbol.hasInstance](value: unknown): boolean {
      return value instanceof Clock;
    }
  } as DateConstructor;
}

/** As the app keeps it. */
const storedRecord = ({ access_token, refresh_token, expires_in }: Tokens) =>
  JSON.stringify({
    accessToken: access_token,
    refreshToken: refresh_token,
    expiresIn: expires_in,
    issuedAt: Math.floor(now().getTime() / 1000),
  });

async function show(page: Page, backend: Backend, member: Member, path: string): Promise<Page> {
  const id = `person-${member}`;
  const tokens = signIn(backend, backend.store.table('people').get(id) ? id : member);
  await page.addInitScript((record) => {
    if (!sessionStorage.getItem('signed in')) localStorage.setItem('app-oauth-key', record);
    sessionStorage.setItem('signed in', 'once');
  }, storedRecord(tokens));
  await page.goto(`${backend.url}${path}`);
  return page;
}

/** Logs in through the page, as people do. */
export async function logIn(page: Page, firstName: string): Promise<void> {
  await page.getByRole('button', { name: 'Log in' }).click();
  const opened = page.waitForEvent('popup');
  await page.getByRole('button', { name: 'Sign in with email' }).click();
  await (await opened).getByRole('button', { name: firstName }).click();
}

export async function logOut(page: Page): Promise<void> {
  await page.getByRole('button', { name: 'Settings', exact: true }).locator('visible=true').click();
  await page.getByRole('button', { name: 'Log out' }).click();
}

/** Leaves the page for another one and comes back to it. */
export async function returnTo(page: Page): Promise<void> {
  for (const state of ['hidden', 'visible'])
    await page.evaluate((visibilityState) => {
      Object.defineProperty(document, 'visibilityState', { value: visibilityState, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    }, state);
}

/** Lets the server do as it is asked, and loses the first answers that it gives: to two tries when nothing may come of asking again. */
export async function loseAnswer(page: Page, operation: string, tries = 1): Promise<void> {
  let lost = 0;
  await page.route('**/graphql', async (route) => {
    if (lost === tries || !route.request().postData()?.includes(operation)) return route.fallback();
    lost += 1;
    await route.fetch();
    await route.abort();
  });
}

/** Lets the server do as it is asked, and keeps its first answer back until `giveAnswer` is called. */
export async function holdAnswer(page: Page, operation: string) {
  const [held, wanted] = [Promise.withResolvers<void>(), Promise.withResolvers<void>()];
  let isHeld = false;
  await page.route('**/graphql', async (route) => {
    if (isHeld || route.request().postDataJSON()?.operationName !== operation) return route.fallback();
    isHeld = true;
    const response = await route.fetch();
    held.resolve();
    await wanted.promise;
    await route.fulfill({ response });
  });
  return { isHeld: held.promise, giveAnswer: wanted.resolve };
}

/** From then on the page can store nothing. */
export const fillStore = (page: Page): Promise<void> =>
  page.evaluate(() => {
    Storage.prototype.setItem = () => {
      throw new DOMException('', 'QuotaExceededError');
    };
  });

export const test = base.extend<App>({
  // biome-ignore lint/correctness/noEmptyPattern: Playwright reads what a fixture needs from this pattern
  backend: async ({}, use) => {
    const backend = await startBackend({
      demo: true,
      now,
      staticDir: process.env.APP_DIR ?? 'dist/app',
      fault: ({ path }) => (path === '/graphql' ? { after: setTimeout(ANSWER_MS) } : undefined),
    });
    await use(backend);
    await backend.close();
  },
  context: async ({ context }, use) => {
    await context.addInitScript(putForward, ahead);
    await use(context);
  },
  open: async ({ page, backend }, use) => use((path = '/') => show(page, backend, 'nora', path)),
  openAs: async ({ browser, backend, contextOptions }, use) => {
    const contexts: { close(): Promise<void> }[] = [];
    await use(async (member, path = '/') => {
      const context = await browser.newContext(contextOptions);
      contexts.push(context);
      await context.addInitScript(putForward, ahead);
      return show(await context.newPage(), backend, member, path);
    });
    for (const context of contexts) await context.close();
  },
});
